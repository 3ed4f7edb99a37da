namespace Cairnfall.App.Presentation;

/// <summary>The looks of map entities, traps and other things that are neither characters nor shots.</summary>
public static class ThingLooks
{
    /// <summary>Seconds for which a view stays to finish the sound of its blast. The barrel's is the longest.</summary>
    private static readonly float Echo = Blasts.Barrel.Clip!.Seconds;

    public static readonly EntityLook[] All =
    [
        DestructibleObjectView.Look("things/crate", Crates.Plain),
        DestructibleObjectView.Look("things/health-crate", Crates.Health),
        new("things/dummy", DummyView.Stand),
        new("things/chest", LuxuryChestView.Stand),
        new("things/altar", AltarView.Stand),
        new("things/hero-link", HeroLinkView.Stand),
        new("things/gate", DoorView.Stand),
        new("things/barrel", root => ExplosiveBarrelView.Stand(root, Barrels.Powder)) { ViewDestructionDelay = Echo },
        new("things/powder-crate", root => ExplosiveBarrelView.Stand(root, Crates.Powder)) { ViewDestructionDelay = Echo },
        new("things/bomb", ExplosiveBombView.Stand) { ViewDestructionDelay = Echo },
        new("things/meteor", FallingMeteorView.Stand) { ViewDestructionDelay = Echo },
        new("things/spikes", SpikesView.Stand),
        new("things/vent", LavaView.Stand),
        new("things/saw", SawView.Stand),
        new("things/torch-row", GuidanceEnviroView.Stand),
        new("things/capture-point", CapturePointView.Stand),
        new("heroes/revive-place", RespawnFieldView.Stand),
        new("elements/arc", ElectricElementalArcView.Stand) { ViewDestructionDelay = ElectricElementalArcView.Afterglow },
    ];
}
