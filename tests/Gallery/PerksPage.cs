/*
 * Draws a grid with one tile per perk, those of the heroes first and then those of the world. Each
 * tile has a large stone with picture and name, and a small stone at its lower right corner that
 * uses the perk's small icon.
 */
using Cairnfall.App.MatchUi;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>The picture of every perk, large and in the size of the match's panel.</summary>
internal static class PerksPage
{
    private const int Columns = 9;

    public static void Build()
    {
        var page = Canvas.Create("Perks").Rect;
        page.AddPanel("Backdrop", new PanelLook(Color.Hex(0x3A2F7A)) { Radius = 0 });
        PerkViewConfig[] perks =
            [.. AllHeroPerksViewCollection.Create().AllViewConfigs, .. AllWorldPerksViewCollection.Create().AllViewConfigs];
        for (var i = 0; i < perks.Length; i++)
        {
            var look = PerkIconView.StoneLook(perks[i].Hue, perks[i] is WorldPerkViewConfig);
            // Tiles fill rows from left to right: perk 10 falls in column 1 of row 1, at x = 14 +
            // 211 = 225 and y = -8 - 214 = -222.
            var large = page.AddPanel("Large", look).Rect.Pin(At.UpperLeft, 14 + i % Columns * 211, -8 - i / Columns * 214, 180, 180);
            large.AddPicture("Picture", perks[i].PerkIcon).Rect.Fill(6, 6, 6, 6);
            large.AddLabel("Name", perks[i].PerkName, 22).Rect.Pin(At.Bottom, -10, -28, 180, 28);
            large.AddPanel("Small", look).Rect.Pin(At.LowerRight, 26, -6, 48, 48).AddPicture("Picture", perks[i].SmallIcon);
        }
    }
}
