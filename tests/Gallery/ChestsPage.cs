/*
 * Lays the icons of the chest types that pass a filter out as a grid on a canvas; the two entry
 * points differ in filter, columns and size.
 */
using Cairnfall.App.Save;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>The pictures of all reward chests, and of all heaps and stacks.</summary>
internal static class ChestsPage
{
    public static void BuildChests() => Build(type => type.IsChest(), columns: 4, size: 450);

    public static void BuildHeaps() => Build(type => type != ChestType.None && !type.IsChest(), columns: 6, size: 300);

    private static void Build(Func<ChestType, bool> shows, int columns, float size)
    {
        var page = Canvas.Create("Chests").Rect;
        page.AddPanel("Backdrop", new PanelLook(Color.Hex(0x5A48B0), Color.Hex(0x3A2F7A)) { Radius = 0 });
        var icons = new ChestIconConfig();
        // Index counts after the filter, so types left out leave no gaps.
        foreach (var (index, type) in Enum.GetValues<ChestType>().Where(shows).Index())
        {
            // Y runs downwards as negative numbers. With 4 columns of 450, index 5 lands in column
            // 1 of row 1, at (490, -538).
            var (x, y) = (24 + index % columns * (size + 16), -48 - index / columns * (size + 40));
            page.AddPicture($"{type}", icons.GetIcon(type)).Rect.Pin(At.UpperLeft, x, y, size, size);
        }
    }
}
