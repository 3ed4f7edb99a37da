using static Cairnfall.Sim.CharacterLifecycleSystem;

namespace Cairnfall.Sim;

/// Notifies one component, if the entity has it.
internal delegate void LifecycleReaction(Frame frame, EntityHandle entity, State state);

/// The order in which components are notified of a death or a respawn.
internal static class LifecycleOrder
{
    private static readonly LifecycleReaction[] TargetRequests =
    [
        Of<TS_CastOnGround>(), Of<TS_SafePositionValidation>(), Of<TS_ClosestEnemyInRange>(),
        Of<TS_VisibleEnemyOrClosestDestructible>(), Of<TS_CastManyOnGround>(), Of<TS_SafePositionValidationLite>(),
    ];

    /// LivingObject destroys an unpooled entity on permanent death, so components listed after it are not notified of that death.
    public static readonly LifecycleReaction[] Character =
    [
        Of<AllModifiersComponent>(), Of<HeroPerksComponent>(), Of<LivingObject>(), Of<MovingObject>(), Of<PushableObject>(),
        Of<CollectiblePickerComponent>(), .. TargetRequests,
    ];

    public static readonly LifecycleReaction[] Weapon = [Of<WeaponComponent>(), Of<HeavySword>(), .. TargetRequests];
    public static readonly LifecycleReaction[] Spell = [Of<SpellScroll>(), .. TargetRequests];
    public static readonly LifecycleReaction[] Dash = [Of<DashAbility>(), .. TargetRequests];

    public static readonly LifecycleReaction[] Mind =
    [
        Of<AI>(), Of<Npc>(), Of<Bot>(), Of<SkeletonNpc>(), Of<SkeletonMageNpc>(), Of<SpearManNpc>(), Of<SniperNpc>(),
        Of<BallisticManNpc>(), Of<GiantNpc>(), Of<KamikazeNpc>(), Of<ShieldNpc>(), Of<TrollBossNpc>(), Of<LancerNpc>(),
        Of<AssassinNpc>(), Of<FrogBossNpc>(), Of<ShamanNpc>(), Of<LockedAreaEnemy>(), Of<ImpNpc>(),
    ];

    private static LifecycleReaction Of<T>() where T : unmanaged, IComponent, ICharacterLifecycle => (frame, entity, state) =>
    {
        if (!frame.TryGet<T>(entity, out var component))
            return;
        switch (state)
        {
            case State.PermanentDeath: component.Value.OnPermanentDeath(frame, entity); break;
            case State.TemporaryDeath: component.Value.OnTemporaryDeath(frame, entity); break;
            case State.Respawn: component.Value.OnRespawn(frame, entity); break;
        }
    };

    /// The compiler comes here for a component that does not react: it has its place, and nothing happens in it.
    private static LifecycleReaction Of<T>(int nothingToTell = 0) where T : unmanaged, IComponent => (_, _, _) => { };
}
