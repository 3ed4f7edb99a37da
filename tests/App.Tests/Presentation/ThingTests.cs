using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

public sealed class ThingTests : Arena
{
    private static Fixed Health => Frame.Get<LivingObject>(Hero).CurrentHealth;

    [Theory]
    [InlineData("things/spikes")]
    [InlineData("things/vent")]
    [InlineData("things/bomb")]
    public void A_toothed_mark_fills_before_a_trap_hurts(string trap)
    {
        var health = Health;
        var view = Put(trap, away: 0);
        Until(() => view.GetFirstBelow<GroundMark>() is { Edge: MarkEdge.Toothed, Fill: > 0.3f and < 0.7f });
        Until(() => view.GetFirstBelow<GroundMark>()!.Fill > 0.85f);
        Assert.Equal(health, Health);
        Until(() => Health < health);
    }

    [Fact]
    public void A_bomb_leaves_its_shell_in_the_module()
    {
        var bomb = Put("things/bomb", away: 5);
        Until(() => bomb.IsDestroyed);
        Assert.Contains(Show.Scenes.Find<MapModule>()!.Object.Children, child => Barrels.Shells.Contains(child.Get<MeshRenderer>()?.Model));
    }

    /// <summary>Creates a thing ahead of the hero, arms it as a map would, and waits for its view.</summary>
    private static SceneObject Put(string template, int away)
    {
        var thing = EntityHandle.None;
        InTick(() =>
        {
            thing = Frame.Create(AssetId.Of(template));
            Frame.Get<SimTransform>(thing).Position = HeroPlace + FixedVec3.Forward * away;
            new AllEnviroMechanicsSystem().OnInit(Frame);
            if (Frame.TryGet<ExplosiveObject>(thing, out var bomb))
                bomb.Value.TriggerExplosion(Frame, thing);
        });
        Until(() => KelEntityViewUpdater.ViewOf(thing) is not null);
        return KelEntityViewUpdater.ViewOf(thing)!.Object;
    }
}

/// <summary>Under the world perk that fills plain crates with powder.</summary>
public sealed class PowderCrateTests() : Arena(more: ["--world-perk", "CratesLikeBarrels"])
{
    [Fact]
    public void A_crate_full_of_powder_blinks_before_it_bursts()
    {
        var crate = EntityHandle.None;
        foreach (var thing in Frame.Each<ExplosiveObject>())
            crate = Frame.Has<DestructibleObject>(thing.Entity) ? thing.Entity : crate;
        var view = KelEntityViewUpdater.ViewOf(crate)!.Object;
        InTick(() => Frame.Get<ExplosiveObject>(crate).TriggerExplosion(Frame, crate));
        Until(() => view.GetFirstBelow<ExplosionBlinking>() is { Enabled: true });
        Until(() => !Frame.Exists(crate));
    }
}
