/*
 * Offers named pages as actions that build nothing until they are run. The island pages share one
 * builder and differ in their first landmark and backdrop, while the scenes of the modes stand on
 * cards; both start from the same full backdrop.
 */
using Cairnfall.App.Meta;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>The map's dioramas, one world on a page, and the scenes of the game modes.</summary>
internal static class DioramasPage
{
    public static readonly (string, Action)[] All =
    [
        ("islands-sea", () => Islands(IslandLandmark.Jetty, 0x4DBAD8)),
        ("islands-mist", () => Islands(IslandLandmark.MossyArch, 0x8FB8A0)),
        ("islands-clouds", () => Islands(IslandLandmark.GoatSteps, 0xE8A890)),
        ("mode-scenes", Modes),
    ];

    private static void Islands(IslandLandmark first, uint backdrop)
    {
        var page = Page(backdrop);
        for (var i = 0; i < 6; i++)
        {
            // Counts on from the first landmark, so the five of a world must follow each other in
            // the enum. The sixth place shows the road.
            var island = page.AddPicture("Island", i < 5 ? IslandPictures.Of(first + i) : IslandPictures.Road).Rect;
            // Three columns and two rows around the centre: i = 4 gives (0, -260).
            island.PinCenter(At.Center, (i % 3 - 1) * 600, i < 3 ? 260 : -260, IslandPictures.Size.X, IslandPictures.Size.Y);
            // The road has no cairn.
            if (i == 5)
                continue;
            var (place, size) = (IslandPictures.CairnPlace, IslandPictures.CairnSize);
            // The first two islands show a raised cairn and the other three a fallen one, so both
            // states appear on one page.
            island.AddPicture("Cairn", i < 2 ? IslandPictures.RaisedCairn : IslandPictures.FallenCairn).Rect
                .PinCenter(At.Center, place.X, place.Y, size.X, size.Y);
        }
    }

    private static void Modes()
    {
        var page = Page(0x3A2F7A);
        Still[] scenes =
            [ModeScenes.Boss, ModeScenes.Waves, ModeScenes.Bounty, ModeScenes.Cairns, ModeScenes.Endless, ModeScenes.OtherBoss];
        foreach (var (i, scene) in scenes.Index())
        {
            var card = page.AddPanel("Card", new PanelLook(Palette.Blue.Full, Palette.Blue.Light)).Rect;
            card.PinCenter(At.Center, (i % 3 - 1) * 500, i < 3 ? 265 : -265, 400, 500).AddPicture("Scene", scene);
        }
    }

    private static Rect Page(uint backdrop)
    {
        var page = Canvas.Create("Dioramas").Rect;
        page.AddPanel("Backdrop", new PanelLook(Color.Hex(backdrop)) { Radius = 0 });
        return page;
    }
}
