/*
 * Looks up a rule for each equipped effect by its id, activates it when RealPlayer is added to an
 * entity, and updates it every tick. Hits and deaths take another path: they go straight to two
 * static rule methods, without a look at the equipment here.
 */
namespace Cairnfall.Sim;

/// <summary>Runs the rules of the equipment that real players wear; bots have none. Effects without a rule are skipped.</summary>
public sealed class AllItemEffectsSystem : TickSystem, ISignalObjectHit, ISignalLivingObjectDied, IComponentAdded<RealPlayer>
{
    /// <summary>
    /// One rule object per effect id serves all players, so hero and effect are passed with each
    /// call.
    /// </summary>
    private readonly Dictionary<ItemEffectId, IItemEffectSystem> itemEffectSystems = ItemEffectRules.Create();

    public void OnAdded(Frame frame, EntityHandle entity, ref RealPlayer player)
    {
        foreach (ref readonly var effect in EffectsOf(frame, player))
        {
            if (!itemEffectSystems.TryGetValue(effect.itemEffectId, out var rule))
                continue;
            SimLog.Log($"Item Effect {effect.itemEffectId}");
            rule.ItemEffectActivated(frame, entity, effect);
        }
    }

    public override void Update(Frame frame)
    {
        foreach (var (hero, player) in frame.Each<RealPlayer>())
        {
            // A missing rule, or one without IItemEffectUpdateSystem, becomes null here and is
            // skipped.
            foreach (ref readonly var effect in EffectsOf(frame, player.Value))
                (itemEffectSystems.GetValueOrDefault(effect.itemEffectId) as IItemEffectUpdateSystem)?.Update(frame, hero, effect);
        }
    }

    public void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details) =>
        ChanceForHealthOrbDropWhenHitItemEffectSystem.OnObjectHit(frame, target);

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) =>
        SpellCooldownDecreaseOnKillItemEffectSystem.OnObjectDied(frame, killer);

    /// <summary>
    /// Refused equipment and a missing setup both give an empty span, so callers need no null
    /// check.
    /// </summary>
    private static ReadOnlySpan<HeroItemEffect> EffectsOf(Frame frame, in RealPlayer player) =>
        player.isEquipmentRefused ? [] : player.GetSetup(frame)?.heroItemEffects;
}
