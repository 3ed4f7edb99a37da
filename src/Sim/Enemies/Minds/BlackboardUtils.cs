namespace Cairnfall.Sim;

/// What rules and graphs tell each other about a character. Which of these entries it has, its layout says.
public static class BlackboardUtils
{
    public static readonly BlackboardKey<EntityHandle> Target = new("Target");
    public static readonly BlackboardKey<Fixed> DistanceToTarget = new("DistanceToTarget");

    /// Awake, and its cooldown is over.
    public static readonly BlackboardKey<bool> CanAttack = new("CanAttack");
    public static readonly BlackboardKey<bool> IsAttacking = new("IsAttacking");
    public static readonly BlackboardKey<bool> IsStunned = new("IsStunned");
    public static readonly BlackboardKey<bool> CanTeleport = new("CanTeleport");

    /// Of its shots, in units.
    public static readonly BlackboardKey<Fixed> Range = new("Range");
    public static readonly BlackboardKey<Fixed> Noise = new("Noise");

    /// Nothing happens when the character does not have the entry.
    public static void Set<T>(Frame frame, EntityHandle entity, BlackboardKey<T> key, T value) where T : unmanaged
    {
        if (frame.TryGet<Blackboard>(entity, out var blackboard))
            blackboard.Value.Set(frame, key, value);
    }

    public static T Get<T>(Frame frame, EntityHandle entity, BlackboardKey<T> key) where T : unmanaged =>
        frame.TryGet<Blackboard>(entity, out var blackboard) ? blackboard.Value.Get(frame, key) : default;

    /// Nobody is as far away as can be.
    public static void SetTargetEnemy(Frame frame, EntityHandle entity, EntityHandle enemy, Fixed distance)
    {
        Set(frame, entity, Target, enemy);
        Set(frame, entity, DistanceToTarget, distance);
    }

    public static EntityHandle GetTargetEnemy(Frame frame, EntityHandle entity) => Get(frame, entity, Target);
}
