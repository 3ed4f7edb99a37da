/*
 * Turns the corruption modifier into a kill threshold. Begin computes it when the modifier is
 * activated and stores it with the aggressor in the mark, and Update compares it with the current
 * health on later ticks. The base class removes the mark when the modifier is deactivated.
 */
namespace Cairnfall.Sim;

public partial struct CorruptionElemental : IComponent
{
    /// <summary>The victim dies at this health or below.</summary>
    public Fixed healthThreshold;
    public EntityHandle aggressor;
    public EntityHandle target;
}

/// <summary>Kills a corrupted character when its health drops to the threshold.</summary>
public sealed class CorruptionElementalSystem() : ElementalSystem<CorruptionElemental>(ModifierType.CorruptionElemental)
{
    protected override void Begin(Frame frame, EntityHandle entity, ref LivingObject living)
    {
        // A renewed modifier leaves the mark alone, so threshold and aggressor stay those of the
        // first activation.
        if (frame.Has<CorruptionElemental>(entity) || !frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            return;
        var share = modifiers.Value.GetModifierValue(frame, ModifierType.CorruptionElemental, ParameterType.DamagePercent);
        var reduction = modifiers.Value.GetCombinedElementalDamageReductionMultiplier(frame, entity, DamageType.CorruptionElemental);
        // With a maximum of 200, a share of 0.1 and a reduction of 0.25, the threshold is 200 *
        // 0.1 * 0.75 = 15.
        var threshold = living.MaxHealth * share * (1 - reduction);
        SimLog.Log($"Coruption threshold {threshold}");
        frame.Set(entity, new CorruptionElemental
        {
            aggressor = modifiers.Value.GetEntityRefFromModifiers(frame, ModifierType.CorruptionElemental),
            target = entity,
            healthThreshold = threshold,
        });
    }

    public override void Update(Frame frame)
    {
        foreach (var (entity, corruption, modifiers, living) in frame.Each<CorruptionElemental, AllModifiersComponent, LivingObject>())
        {
            // Armor does not count in this comparison, but the blow is sized to health plus armor.
            if (modifiers.Value.IsModifierActive(frame, ModifierType.CorruptionElemental)
                && living.Value.IsAlive && living.Value.CurrentHealth <= corruption.Value.healthThreshold)
                new Attack(corruption.Value.aggressor, living.Value.GetHealthWithArmor(frame), DamageType.Inevitable)
                    .AddSingleTarget(entity).Perform(frame);
        }
    }
}
