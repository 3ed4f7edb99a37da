namespace Cairnfall.Sim;

/// What one element does to its victims. All values are read at level 0.
public sealed class ElementalModifierConfig : ConfigAsset
{
    public ModifierType modifierType;

    /// For views: "#FF7A2E".
    public string elementalColor = "";
    public ParametersCollection parametersCollections = new();

    /// The template of the arc that lightning sends out.
    public AssetId<EntityTemplate> elementalPrototype;
}
