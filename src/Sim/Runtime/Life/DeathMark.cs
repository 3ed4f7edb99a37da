namespace Cairnfall.Sim;

/// This one is to be killed with its locked area.
public struct DeathMark : IComponent
{
    public int lockedAreaId;

    /// Kills the entity, marked or not, in the way of every other death.
    public static void UseDeathMark(Frame frame, EntityHandle entity)
    {
        if (frame.TryGet<LivingObject>(entity, out var living))
            new Attack(EntityHandle.None, living.Value.GetHealthWithArmor(frame), DamageType.Inevitable)
                .AddSingleTarget(entity).Perform(frame);
    }
}
