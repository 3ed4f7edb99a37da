namespace Cairnfall.Sim;

// Applies a hit to a living object's health.
public static partial class AttackHelper
{
    private static void HurtLivingObject(
        Frame frame, EntityHandle victim, ref LivingObject living, Attack attack, in CalculatedDamageData calculated)
    {
        TryApplyLifeSteal(frame, attack.Aggressor, victim, calculated.CalculatedDamage, attack.DamageType);
        var before = living.CurrentHealth;
        var damage = Fixed.Min(before, calculated.CalculatedDamage);
        var details = new DamageDetails { damageType = attack.DamageType, currentHealth = before };
        if (damage == before && CheckToDefyDeath(frame, victim))
            damage = 0;
        else
        {
            if (CheckForInstaKill(frame, attack.Aggressor, before - damage, living.MaxHealth))
                damage = before;
            living.SetCurrentHealth(frame, before - damage);
            details.isCritical = calculated.IsCritical;
            details.reductedByModifer = calculated.CalculatedDamageReductionMultiplier > 0;
            details.armorDamageAmount = calculated.CalculatedArmorDamage;
            details.currentHealth = before - damage;
        }
        SendHitEvents(frame, victim, attack.Aggressor, damage, details);

        // A victim that survived this hit but is dead now was killed by a listener, which has already signalled the death.
        if (details.currentHealth <= 0 && IsDead(frame, victim))
            SendDeathSignalsAndEvents(frame, attack.Aggressor, victim, attack.DamageType);
    }

    /// <summary>Uses the damage that the victim would have taken, even when it defies death.</summary>
    public static void TryApplyLifeSteal(Frame frame, EntityHandle aggressor, EntityHandle victim, Fixed damage, DamageType damageType)
    {
        if (IsElementalDamage(damageType) || !frame.TryGet<AllModifiersComponent>(aggressor, out var modifiers))
            return;
        var share = modifiers.Value.GetCombinedLifeStealValue(frame);
        if (share <= 0 || !frame.TryGet<LivingObject>(aggressor, out var living) || !frame.TryGet<SimTransform>(victim, out var transform)
            || living.Value.CurrentHealth == living.Value.MaxHealth || living.Value.IsDead)
            return;
        living.Value.Heal(frame, aggressor, damage * share);
        frame.Events.LifeSteal(aggressor, share, transform.Value.Position);
    }

    /// <summary>Call this for deadly hits only: each call uses up one of the results that were drawn in advance.</summary>
    public static bool CheckToDefyDeath(Frame frame, EntityHandle victim) =>
        frame.TryGet<DefyDeathItemEffectComponent>(victim, out var defiance) && defiance.Value.CanDefyDeath();

    /// <summary>The item effect that finishes off nearly dead enemies. Each hit of a hero with the effect draws a random number.</summary>
    public static bool CheckForInstaKill(Frame frame, EntityHandle aggressor, Fixed victimCurrentHealth, Fixed victimMaxHealth)
    {
        if (!frame.TryGet<AllModifiersComponent>(aggressor, out var modifiers) || !frame.TryGet<Hero>(aggressor, out var hero)
            || !modifiers.Value.IsModifierActive(frame, ModifierType.KillLowHpEnemiesChance, out var gift))
            return false;
        var threshold = victimMaxHealth * modifiers.Value.GetModifierValue(frame, gift, ParameterType.HealthPercent) / 100;
        var chance = modifiers.Value.GetModifierValue(frame, gift, ParameterType.Chance) / 100;
        var draw = hero.Value.heroRNG.Next();
        if (victimCurrentHealth > threshold || draw > chance)
            return false;
        SimLog.Log("Execute enemy");
        return true;
    }

    public static void SendHitEvents(Frame frame, EntityHandle target, EntityHandle source, Fixed damage, DamageDetails details)
    {
        frame.Events.ObjectDealDamage(target, source, damage, details);
        frame.Signals.ObjectHit(source, target, damage, details);
        frame.Events.ObjectHit(target, source);
    }

    /// <summary>The death of a hero is temporary; every other death is permanent.</summary>
    public static void SendDeathSignalsAndEvents(Frame frame, EntityHandle killer, EntityHandle victim, DamageType damageType)
    {
        var isHero = frame.Has<Hero>(victim);
        if (isHero)
        {
            FinishGameSystem.CheckAndMarkHeroRevival(frame);
            frame.Signals.HeroKilled(victim);
            frame.Events.HeroKilled(victim);
        }
        if (damageType.CanDropCollectible())
            DropCollectibleHelper.TryDropCollectiblesFromObject(frame, victim, killer);
        frame.Events.LivingObjectDied(victim, killer, damageType, GetLivingObjectType(frame, victim));
        frame.Signals.LivingObjectDied(victim, killer, !isHero, damageType);
        frame.Events.ControlledDestruction(victim);
    }

    public static LivingObjectType GetLivingObjectType(Frame frame, EntityHandle victim)
    {
        if (frame.Has<Hero>(victim))
            return LivingObjectType.Hero;
        if (frame.HasNot<Npc>(victim))
            return LivingObjectType.Other;
        return frame.Has<AllyNPC>(victim) ? LivingObjectType.AllyNPC : LivingObjectType.NPC;
    }
}
