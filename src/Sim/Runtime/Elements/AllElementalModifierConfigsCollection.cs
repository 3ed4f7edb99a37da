/*
 * Links each elemental ModifierType to the asset with its numbers. GetElementalConfig and Check
 * both go through Rows, which is built from the list on first use and then kept.
 */
namespace Cairnfall.Sim;

public sealed class AllElementalModifierConfigsCollection : ConfigAsset
{
    public List<ElementalConfigRefWithId> elementalConfigs = [];

    private Dictionary<ModifierType, ElementalConfigRefWithId> Rows => field ??= Catalogue.Of(elementalConfigs, row => row.Type);

    public ElementalModifierConfig GetElementalConfig(Frame frame, ModifierType modifierType) =>
        frame.Find(Rows[modifierType].elementalConfigRef)!;

    /// <summary>Every element needs a row, because any champion or piece of equipment may bring it.</summary>
    public override void Check(ContentCheck check)
    {
        foreach (var element in Enum.GetValues<ModifierType>().Where(ModifierHelper.IsElemental))
        {
            // A reference that finds no asset is refused too, because the null-conditional access
            // yields null, which differs from the element.
            if (!Rows.TryGetValue(element, out var row) || check.Assets.Find(row.elementalConfigRef)?.modifierType != element)
                check.Refuse(nameof(elementalConfigs), $"{element} needs a row that names a record of this element");
        }
    }
}

public sealed class ElementalConfigRefWithId
{
    public ModifierType Type;
    public AssetId<ElementalModifierConfig> elementalConfigRef;
}
