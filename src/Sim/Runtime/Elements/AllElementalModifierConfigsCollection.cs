namespace Cairnfall.Sim;

public sealed class AllElementalModifierConfigsCollection : ConfigAsset
{
    public List<ElementalConfigRefWithId> elementalConfigs = [];

    private Dictionary<ModifierType, ElementalConfigRefWithId> Rows => field ??= Catalogue.Of(elementalConfigs, row => row.Type);

    public ElementalModifierConfig GetElementalConfig(Frame frame, ModifierType modifierType) =>
        frame.Find(Rows[modifierType].elementalConfigRef)!;
}

public sealed class ElementalConfigRefWithId
{
    public ModifierType Type;
    public AssetId<ElementalModifierConfig> elementalConfigRef;
}
