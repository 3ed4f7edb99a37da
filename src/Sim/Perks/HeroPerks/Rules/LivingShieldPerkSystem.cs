namespace Cairnfall.Sim;

/// <summary>The hero's allies take a share of each hit on the hero, split between the hero and all allies.</summary>
public sealed class LivingShieldPerkSystem : IHeroPerkSystem
{
    public void HeroPerkActivated(Frame frame, HeldPerk perk) => perk.ApplyModifier(perk.Hero, ModifierType.LivingShieldPerk, 0);

    /// <summary>Damages the allies and returns the share of the hit that the hero is spared, 0 to 1.</summary>
    public static Fixed GetDamageReductionFromLivingShield(Frame frame, EntityHandle hero, Attack attack)
    {
        if (!frame.TryGet<HeroPerksComponent>(hero, out var perks))
            return 0;
        if (attack.Damage == 0)
            return 1;
        var blow = attack.Damage;
        var shared = blow * (perks.Value.GetPerkValue(frame, HeroPerkId.LivingShield, ParameterType.DamagePercent) / 100);
        using var helpers = frame.Rent<EntityHandle>();
        foreach (var ally in frame.FilterAlive<AllyNPC>())
        {
            if (ally.Value.owner == hero && ally.Value.countToSpawnCap)
                helpers.Add(ally.Entity);
        }
        if (helpers.Count > 0)
            frame.Events.PerkEffectEvent(hero, HeroPerkId.LivingShield);
        var share = shared / (1 + helpers.Count);
        new Attack(attack.Aggressor, share, DamageType.Inevitable).AddMultipleTargets(helpers.Items).Perform(frame);
        return 1 - (blow + share - shared) / blow;
    }
}
