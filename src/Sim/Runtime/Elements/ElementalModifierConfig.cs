using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>What one element does to its victims. All values are read at level 0.</summary>
public sealed class ElementalModifierConfig : ConfigAsset
{
    public ModifierType modifierType;

    /// <summary>For views: "#FF7A2E".</summary>
    public string elementalColor = "";
    public ParametersCollection parametersCollections = new();

    /// <summary>The template of the arc that lightning sends out.</summary>
    public AssetId<EntityTemplate> elementalPrototype;

    private ParameterType[] NeededParameters => modifierType switch
    {
        ModifierType.FireElemental => [Duration, DOT_TicksPerSec],
        ModifierType.IceElemental => [Duration, SlowDownMaximum],
        ModifierType.ElectricElemental => [Duration, Count, Radius, ArcJumpTime],
        _ => [Duration],
    };

    public override void Check(ContentCheck check)
    {
        foreach (var name in NeededParameters.Where(name => parametersCollections.At(0).Or(name, 0) <= 0))
            check.Refuse($"{nameof(parametersCollections)}.{name}", "it must be above 0");
        if (modifierType != ModifierType.ElectricElemental)
            return;
        check.Needs<SimTransform_Prototype>(nameof(elementalPrototype), elementalPrototype);
        check.Needs<ElectricElementalArc_Prototype>(nameof(elementalPrototype), elementalPrototype);
    }
}
