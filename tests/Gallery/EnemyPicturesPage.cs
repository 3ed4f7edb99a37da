using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>The picture of every kind of enemy, as large as on a card and as small as in a bounty's counter.</summary>
internal static class EnemyPicturesPage
{
    private const int Columns = 6;

    public static void Build()
    {
        var page = Canvas.Create("Pictures").Rect;
        page.AddPanel("Backdrop", new PanelLook(Color.Hex(0x3A2F7A)) { Radius = 0 });
        foreach (var (i, kind) in EnemyPictures.Kinds.Index())
        {
            var card = page.AddPanel("Card", new PanelLook(Palette.Steel.Light, Palette.Steel.Full) { Radius = 24, Outline = 4 }).Rect;
            card.Pin(At.UpperLeft, 36 + i % Columns * 310, -36 - i / Columns * 345, 220, 220);
            card.AddPicture("Large", EnemyPictures.Of(kind));
            card.AddPicture("Small", EnemyPictures.Of(kind)).Rect.Pin(At.LowerRight, 72, 0, 64, 64);
            card.AddLabel("Kind", kind.ToString(), 26).Rect.Pin(At.Bottom, 0, -50, 300, 40);
        }
    }
}
