using static Cairnfall.Sim.CharacterLifecycleSystem;

namespace Cairnfall.Sim;

/// <summary>Notifies one component, if the entity has it.</summary>
public sealed record LifecycleReaction(Type Component, Action<Frame, EntityHandle, State> Notify);

/// <summary>
/// The order in which components are notified of a death or a respawn. Every component with ICharacterLifecycle needs a place here;
/// CataloguesTest checks that.
/// </summary>
public static class LifecycleOrder
{
    private static readonly LifecycleReaction[] TargetRequests =
    [
        Of<TS_CastOnGround>(), Of<TS_SafePositionValidation>(), Of<TS_ClosestEnemyInRange>(),
        Of<TS_VisibleEnemyOrClosestDestructible>(), Of<TS_CastManyOnGround>(), Of<TS_SafePositionValidationLite>(),
    ];

    /// <summary>LivingObject destroys an entity that dies for good and has no pool, so the components after it are not notified.</summary>
    public static readonly LifecycleReaction[] Character =
    [
        Of<AllModifiersComponent>(), Of<LivingObject>(), Of<MovingObject>(), Of<PushableObject>(), Of<CollectiblePickerComponent>(),
        .. TargetRequests,
    ];

    // The entities of a hero's three skills.
    public static readonly LifecycleReaction[] Weapon = [Of<WeaponComponent>(), Of<HeavySword>(), .. TargetRequests];
    public static readonly LifecycleReaction[] Spell = TargetRequests;
    public static readonly LifecycleReaction[] Dash = [Of<DashAbility>(), .. TargetRequests];

    /// <summary>Only for a character with an AI. Melee kinds have no entry: their rule cancels the blow in OnNpcDie.</summary>
    public static readonly LifecycleReaction[] Mind =
    [
        Of<AI>(), Of<Npc>(), Of<Bot>(), Of<SpearManNpc>(), Of<KamikazeNpc>(), Of<TrollBossNpc>(), Of<LancerNpc>(), Of<FrogBossNpc>(),
        Of<ShamanNpc>(), Of<LockedAreaEnemy>(),
    ];

    private static LifecycleReaction Of<T>() where T : unmanaged, IComponent, ICharacterLifecycle =>
        new(typeof(T), (frame, entity, state) => Notify<T>(frame, entity, state));

    private static void Notify<T>(Frame frame, EntityHandle entity, State state) where T : unmanaged, IComponent, ICharacterLifecycle
    {
        if (!frame.TryGet<T>(entity, out var component))
            return;
        switch (state)
        {
            case State.PermanentDeath: component.Value.OnPermanentDeath(frame, entity); break;
            case State.TemporaryDeath: component.Value.OnTemporaryDeath(frame, entity); break;
            case State.Respawn: component.Value.OnRespawn(frame, entity); break;
        }
    }
}
