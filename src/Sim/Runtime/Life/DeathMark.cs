namespace Cairnfall.Sim;

/// <summary>Marks an entity that is killed when its locked area ends.</summary>
public partial struct DeathMark : IComponent
{
    public int lockedAreaId;

    /// <summary>Kills the entity, marked or not, with the usual death signals.</summary>
    public static void UseDeathMark(Frame frame, EntityHandle entity)
    {
        if (frame.TryGet<LivingObject>(entity, out var living))
            new Attack(EntityHandle.None, living.Value.GetHealthWithArmor(frame), DamageType.Inevitable)
                .AddSingleTarget(entity).Perform(frame);
    }
}
