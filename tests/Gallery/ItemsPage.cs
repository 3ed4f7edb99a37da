/*
 * Fills a canvas with a grid of item pictures, one column for each distinct charm, and in each
 * column four heroes' weapons above the same heroes' armor.
 */
using Cairnfall.App.Save;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>The weapons and clothes of all heroes with every charm, in the size of an item's card.</summary>
internal static class ItemsPage
{
    public static void Build()
    {
        var page = Canvas.Create("Items").Rect;
        page.AddPanel("Backdrop", new PanelLook(Color.Hex(0x3A2F7A)) { Radius = 0 });
        // Several effects may share a charm; DistinctBy keeps the first of each, whose icons then
        // stand for the charm.
        var charms = new AllItemEffectsViewCollection().AllViewConfigs.DistinctBy(effect => effect.Trim.Charm);
        foreach (var (column, effect) in charms.Index())
        {
            var row = 0;
            foreach (var type in (EquipmentType[])[EquipmentType.Weapon, EquipmentType.Armor])
            {
                foreach (var hero in (HeroId[])[HeroId.Hunter, HeroId.Warrior, HeroId.Wizard, HeroId.Shaman])
                {
                    // The row counts on across both types, so a column has eight pictures, from
                    // -20 for the first down to -944 for the last.
                    page.AddPicture("Item", effect.ItemIcon(hero, type))
                        .Rect.Pin(At.UpperLeft, 60 + column * 230, -20 - row++ * 132, 132, 124);
                }
            }
        }
    }
}
