namespace Cairnfall.Sim;

/// <summary>Something that can be hurt and die.</summary>
public partial struct LivingObject : IComponent, ICharacterLifecycle
{
    public EntityHandle owner;

    /// <summary>SetCurrentHealth writes it and keeps the DeadObject tag in step.</summary>
    public Fixed _currentHealth;

    /// <summary>The maximum health at creation, before perks and equipment.</summary>
    public Fixed baseMaxHealth;
    public Fixed _maxHealth;

    /// <summary>The physics layer to come back to after a temporary death.</summary>
    public int originalLayer;
    public FrameBool canBeRespawned;

    /// <summary>The tolerance for comparing health: a thousandth.</summary>
    private static readonly Fixed Tiny = Fixed.FromRaw(66);

    public readonly bool IsDead => _currentHealth <= 0;
    public readonly bool IsAlive => _currentHealth > 0;
    public readonly bool HasMaxHealth => Fixed.Abs(_currentHealth - _maxHealth) < Tiny;
    public readonly Fixed CurrentHealth => _currentHealth;
    public readonly Fixed MaxHealth => _maxHealth;

    /// <summary>From 0 to 1.</summary>
    public readonly Fixed CurrentHealthNormalized => _currentHealth / _maxHealth;

    /// <summary>The only place that writes health. It raises no events; the caller does.</summary>
    public void SetCurrentHealth(Frame frame, Fixed value)
    {
        _currentHealth = value;
        if (IsAlive)
            frame.Remove<DeadObject>(owner);
        else if (frame.HasNot<DeadObject>(owner))
            frame.Set(owner, new DeadObject());
    }

    /// <summary>Health above the new maximum stays until it changes next.</summary>
    public void SetMaxHealth(Frame frame, EntityHandle entity, Fixed value)
    {
        _maxHealth = value;
        frame.Events.MaxHealthChanged(entity, _currentHealth, _maxHealth);
    }

    /// <summary>Changes both values with one event, which carries the new ones.</summary>
    public void SetHealth(Frame frame, Fixed currentHealth, Fixed maxHealth)
    {
        SetCurrentHealth(frame, currentHealth);
        SetMaxHealth(frame, owner, maxHealth);
    }

    public void Initialize(Frame frame, Fixed maxHealth)
    {
        _maxHealth = maxHealth;
        baseMaxHealth = maxHealth;
        SetCurrentHealth(frame, maxHealth);
    }

    public void Heal(Frame frame, EntityHandle entity, Fixed healAmount)
    {
        Fixed extra = 0;
        if (frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
        {
            extra = healAmount * modifiers.Value.GetCombinedHealingModifierValue(frame, entity);
            SimLog.Log($"Increased heal by {extra}hp");
        }
        SetCurrentHealth(frame, Fixed.Clamp(_currentHealth + healAmount + extra, 0, _maxHealth));
        frame.Events.HeroHeal(entity, _currentHealth, _maxHealth, healAmount);
    }

    /// <summary>Health plus armor: the damage that it takes to kill the entity.</summary>
    public readonly Fixed GetHealthWithArmor(Frame frame) =>
        _currentHealth + (frame.TryGet<Armor>(owner, out var armor) ? armor.Value.CurrentArmorValue : 0);
}
