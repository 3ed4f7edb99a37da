using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The shock wave of a hero that holds the perk of this name.</summary>
public partial struct WaveAfterDamage : IComponent
{
    public PhysicQueryIndex physicIndex;

    /// <summary>Where the hero stood when it was hit.</summary>
    [WorldPosition] public FixedVec3 heroPosition;
    public Fixed sphereRadius;

    /// <summary>The weapon's damage at the time of the pick.</summary>
    public Fixed damage;

    /// <summary>False from the hit that releases a wave until that wave has struck.</summary>
    public FrameBool canPush;
}

/// <summary>An enemy's hit on the hero releases a wave that hurts and pushes the enemies around it in the next tick.</summary>
internal sealed class WaveAfterDamagePerkSystem : IHeroPerkSystem, IPerkAfterObjectHitHero, IPerkPrePhysicUpdateSystem, IPerkUpdateSystem
{
    public void HeroPerkActivated(Frame frame, HeldPerk perk) => ActivateWaveAfterDamage(frame, perk);

    public void OnObjectHitHero(Frame frame, HeldPerk perk, EntityHandle sourceRef, Fixed damage)
    {
        if (frame.HasNot<Npc>(sourceRef) || !frame.TryGet<SimTransform>(perk.Hero, out var hero)
            || !frame.TryGet<WaveAfterDamage>(perk.Hero, out var wave) || !wave.Value.canPush)
            return;
        wave.Value.canPush = false;
        wave.Value.heroPosition = hero.Value.Position;
        wave.Value.physicIndex.Schedule();
        frame.Events.WaveAfterDamage(perk.Hero);
    }

    public void PrePhysicsUpdate(Frame frame, HeldPerk perk)
    {
        if (!frame.TryGet<WaveAfterDamage>(perk.Hero, out var found) || !found.Value.physicIndex.IsScheduled)
            return;
        ref var wave = ref found.Value;
        wave.physicIndex.SetIndex(frame, frame.Physics.FileOverlap(
            SimShape.Sphere(wave.sphereRadius), wave.heroPosition, FixedQuat.Identity, LayerUtils.GetHeroAutoAttackTargetsMask(frame)));
    }

    public void Update(Frame frame, HeldPerk perk)
    {
        if (!frame.TryGet<WaveAfterDamage>(perk.Hero, out var wave) || !wave.Value.physicIndex.IsReadyToRead(frame))
            return;
        HandlePhysicsResults(frame, perk, wave.Value);
        wave.Value.physicIndex.Clear();
        wave.Value.canPush = true;
    }

    private static void ActivateWaveAfterDamage(Frame frame, HeldPerk perk) => frame.Set(perk.Hero, new WaveAfterDamage
    {
        canPush = true,
        damage = perk.TryGetOfWeapon<WeaponComponent>(out var weapon) ? weapon.Value.damage : 0,
        sphereRadius = perk.Configured[ParameterType.Range],
    });

    private static void HandlePhysicsResults(Frame frame, HeldPerk perk, in WaveAfterDamage wave)
    {
        var attack = new Attack(perk.Hero, wave.damage, DamageType.Inevitable)
            .AddPushSource(wave.heroPosition, perk.Configured[PushMomentum], perk.Configured[PushTime]);
        foreach (ref readonly var hit in frame.Physics.Hits(wave.physicIndex.VerboseRead(frame)))
        {
            if (frame.Has<Npc>(hit.Entity))
                attack.AddSingleTarget(hit.Entity);
        }
        attack.Perform(frame);
    }
}
