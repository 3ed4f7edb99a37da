using System.Reflection;
using static Cairnfall.Sim.CharacterLifecycleSystem;

namespace Cairnfall.Sim;

/// Notifies one component, if the entity has it.
internal sealed record LifecycleReaction(Type Component, Action<Frame, EntityHandle, State> Notify);

/// The order in which components are notified of a death or a respawn. Only those whose place matters are listed; every other
/// component with ICharacterLifecycle is notified after them.
internal static class LifecycleOrder
{
    private static readonly LifecycleReaction[] TargetRequests =
        [Of<TS_SafePositionValidation>(), Of<TS_VisibleEnemyOrClosestDestructible>(), Of<TS_SafePositionValidationLite>()];

    /// LivingObject destroys an entity that dies for good and has no pool, so the components after it are not notified.
    public static readonly LifecycleReaction[] Character =
    [
        Of<AllModifiersComponent>(), Of<LivingObject>(), Of<MovingObject>(), Of<PushableObject>(), Of<CollectiblePickerComponent>(),
        .. TargetRequests,
    ];

    public static readonly LifecycleReaction[] Weapon = [Of<WeaponComponent>(), .. TargetRequests];
    public static readonly LifecycleReaction[] Spell = TargetRequests;
    public static readonly LifecycleReaction[] Dash = [Of<DashAbility>(), .. TargetRequests];
    public static readonly LifecycleReaction[] Mind = [Of<AI>(), Of<Npc>(), Of<LockedAreaEnemy>()];

    /// Sorted by name, so that every peer has the same order.
    public static readonly LifecycleReaction[] Unlisted =
    [
        .. typeof(LifecycleOrder).Assembly.GetTypes()
            .Where(type => type.IsValueType && type.IsAssignableTo(typeof(IComponent)) && type.IsAssignableTo(typeof(ICharacterLifecycle)))
            .Except(new[] { Character, Weapon, Spell, Dash, Mind }.SelectMany(order => order).Select(reaction => reaction.Component))
            .OrderBy(type => type.FullName, StringComparer.Ordinal)
            .Select(type => (LifecycleReaction)OfMethod.MakeGenericMethod(type).Invoke(null, null)!),
    ];

    private static MethodInfo OfMethod => typeof(LifecycleOrder).GetMethod(nameof(Of), BindingFlags.NonPublic | BindingFlags.Static)!;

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
