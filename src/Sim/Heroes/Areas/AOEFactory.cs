namespace Cairnfall.Sim;

/// <summary>Turns an existing entity (a barrel, a trap, a spell effect) into an area.</summary>
public static class AOEFactory
{
    public static void CreateInstantDamageAOE(
        Frame frame, EntityHandle invoker, in InstantDamageAOEStruct parameters, DamageType damageType)
    {
        frame.Set(invoker, new AOEComponent { aoeId = AOEId.InstantDamageAOE });
        DangerMarker.AddStaticDanger(frame, invoker, parameters.damage, parameters.shape, parameters.mask, FixedVec3.Zero);
        frame.Set(invoker, new InstantDamageAOE { parameters = parameters, damageType = damageType });
        frame.Signals.AOECreated(invoker);
    }

    /// <summary>The area takes over the parameter dictionaries of the modifiers and frees them when it ends.</summary>
    public static void CreateDamageOverTimeAOE(
        Frame frame, EntityHandle invoker, in DamageOverTimeAOEStruct parameters,
        params ReadOnlySpan<ModifierWithParameters> modifiersWithParameters)
    {
        frame.Remove<DamageOverTimeAOE>(invoker);
        frame.Set(invoker, new AOEComponent { aoeId = AOEId.DamageOverTimeAOE });
        DangerMarker.AddStaticDanger(
            frame, invoker, parameters.damageOverTime.totalDamage, parameters.shape, parameters.mask, FixedVec3.Zero);
        frame.Set(invoker, new DamageOverTimeAOE { parameters = parameters });
        var modifiers = frame.JexResolveList(frame.Get<DamageOverTimeAOE>(invoker).modifiersWithParametersList);
        foreach (var modifier in modifiersWithParameters)
            modifiers.Add(modifier);
        frame.Signals.AOECreated(invoker);
    }
}
