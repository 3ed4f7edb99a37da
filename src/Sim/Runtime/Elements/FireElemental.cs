namespace Cairnfall.Sim;

public partial struct FireElemental : IComponent
{
    /// <summary>Runs from one burn to the next.</summary>
    public Timer timer;
    public EntityHandle target;

    /// <summary>Damage that the burns so far still owe, because each deals a whole number. Below zero when they dealt too much.</summary>
    public Fixed rest;
}

/// <summary>Deals periodic damage to burning characters.</summary>
public sealed class FireElementalSystem() : ElementalSystem<FireElemental>(ModifierType.FireElemental)
{
    /// <summary>A second fire changes the damage of the next burn but does not restart the timer.</summary>
    protected override void Begin(Frame frame, EntityHandle entity, ref LivingObject living)
    {
        if (frame.HasNot<FireElemental>(entity))
            frame.Set(entity, new FireElemental { target = entity });
    }

    public override void Update(Frame frame)
    {
        foreach (var (entity, fire, modifiers) in frame.FilterAlive<FireElemental, AllModifiersComponent>())
        {
            if (modifiers.Value.IsModifierActive(frame, ModifierType.FireElemental, out var modifier))
                Burn(frame, entity, ref fire.Value, modifiers.Value, modifier);
        }
    }

    private static void Burn(
        Frame frame, EntityHandle entity, ref FireElemental fire, in AllModifiersComponent modifiers, in ModifierData modifier)
    {
        var damageType = (DamageType)modifiers.GetModifierValue(frame, modifier, ParameterType.DamageType).Raw;
        SimLog.Log($"Damage type {damageType}");
        if (!fire.timer.NotStartedOrCompleted(frame))
            return;
        fire.timer.SetAndStartTimer(frame, modifiers.GetModifierValue(frame, modifier, ParameterType.DOT_TicksPerSec));
        var aggressor = modifiers.GetEntityRefFromModifiers(frame, ModifierType.FireElemental);
        fire.rest += modifiers.GetModifierValue(frame, modifier, ParameterType.Damage);
        var damage = Fixed.Round(fire.rest);
        fire.rest -= damage;
        if (damage > 0)
            new Attack(aggressor, damage, damageType).AddSingleTarget(entity).Perform(frame);
    }
}
