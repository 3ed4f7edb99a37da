/*
 * Lays out one canvas with pictures rendered from models. Most stills take a delegate that
 * furnishes the object it is given, along with a turn, tilt, crop or zoom, and are then handed to
 * a picture, card or button. Build fills the page area by area with fixed pins, so a new item
 * needs free room among the others. Only the picture in the lower right corner changes afterwards,
 * driven by Growing.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Stills of models wherever the canvas takes an icon: portraits, faces, cards, buttons and counters.</summary>
internal static class StillsPage
{
    public static void Build()
    {
        var page = Canvas.Create("Stills").Rect;
        page.AddPanel("Backdrop", new PanelLook(Color.Hex(0x3A2F7A)) { Radius = 0 });
        AddPortraits(page);
        AddFaces(page);
        AddThings(page);
        AddGrowing(page);
    }

    private static void AddPortraits(Rect page)
    {
        Figure[] figures = [Hunter.Figure, Warrior.Figure, Hunter.Figure];
        for (var i = 0; i < figures.Length; i++)
        {
            // The delegate must capture this local and not i: the loop shares one i, which is 3
            // after the last pass and so beyond the array.
            var figure = figures[i];
            var card = page.AddPanel("Card", new PanelLook(Palette.Green.Light, Palette.Green.Full) { Radius = 24, Outline = 4 });
            // The step of 324 is the card's width of 300 and a gap of 24, so the cards begin at
            // 48, 372 and 696.
            card.Rect.Pin(At.UpperLeft, 48 + i * 324, -48, 300, 440);
            var portrait = card.Rect.AddPicture("Hero", new Still(set => figure.Stand(set)) { Turn = 160, Cut = 0.12f });
            portrait.Rect.Fill(0, 0, 0, 40);
            // The third card repeats the hunter of the first, so that grey and colour can be
            // compared.
            portrait.IsGrey = i == 2;
        }
        page.AddPicture("Giant", new Still(set => Giant.Figure.Stand(set)) { Turn = 205 }).Rect.Pin(At.UpperRight, -48, -48, 800, 640);
    }

    private static void AddFaces(Rect page)
    {
        Figure[] figures = [Hunter.Figure, Warrior.Figure, Skeleton.Figure, SkeletonMage.Figure, Giant.Figure, Assassin.Figure];
        for (var i = 0; i < figures.Length; i++)
        {
            var figure = figures[i];
            // One still serves both discs of a figure, so the same face is shown at 140 and at 56
            // units.
            var face = new Still(set => figure.Stand(set)) { Turn = 165, Down = 5, Bone = "head", Zoom = 0.95f, IsRound = true };
            foreach (var (size, y) in new[] { (140, -530), (56, -700) })
            {
                var disc = page.AddPanel("Disc", new PanelLook(Palette.Blue.Light, Palette.Blue.Full) { Radius = 999, Outline = 4 });
                disc.Rect.Pin(At.UpperLeft, 48 + i * 160, y, size, size);
                disc.Rect.AddPicture("Face", face);
            }
        }
    }

    private static void AddThings(Rect page)
    {
        var chest = new Still(set => Chest.Stand(set)) { Turn = -25, Down = 20 };
        page.AddPicture("Chest", chest).Rect.Pin(At.LowerLeft, 48, 48, 240, 240);
        page.AddCard("Card", Still.Of(Barrels.Powder), "Powder", Palette.Orange).Rect.Pin(At.LowerLeft, 330, 48, 190, 240);
        // The button reuses the chest's still. Its lower edge at 160 leaves room for the counter,
        // which reaches from 60 to 124.
        page.AddButton("Button", "Open", Palette.Green, chest, 44).Rect.Pin(At.LowerLeft, 560, 160, 320, 110);
        page.AddCounter("Coins", Still.Of(Treasures.Coin), Palette.Gold, "120").Panel.Rect.Pin(At.LowerLeft, 580, 60, 230, 64);
        var grove = new Still(set =>
        {
            set.Add(new MeshRenderer(Trees.Apple));
            new SceneObject("Rock", set) { LocalPosition = new Vector3(2, 0, -1) }.Add(new MeshRenderer(Rocks.Boulders[0]));
            // Chest.Stand is given no position, so an object of its own carries the offset.
            Chest.Stand(new SceneObject("Place", set) { LocalPosition = new Vector3(-1.6f, 0, -1.4f) });
        }) { Down = 30 };
        // The right edge, 240 from the corner, keeps clear of the growing ball: centred at 120 and
        // at most 220 wide, that reaches to 230.
        page.AddPicture("Grove", grove).Rect.Pin(At.LowerRight, -240, 24, 460, 360);
    }

    /// <summary>
    /// A picture that changes its size in every frame, as all do while the window is resized. Its model is made anew for each size, so
    /// that none is drawn in time.
    /// </summary>
    private static void AddGrowing(Rect page)
    {
        // The model is created inside the delegate, so each call makes a new one instead of
        // reusing a shared model.
        var ball = new Still(set => set.Add(new MeshRenderer(new Model("Ball", sculptor => sculptor.Ink(0x2E77D3).Ball(0.5f)))));
        var place = page.AddPicture("Growing", ball).Rect.PinCenter(At.LowerRight, -120, 160, Growing.Least, Growing.Least);
        place.Object.Add(new Growing(ball, place));
    }

    private sealed class Growing(Still still, Rect place) : Behaviour
    {
        /// <summary>In canvas units; a step is at least a pixel of the smallest window.</summary>
        public const float Least = 120;
        private const float Step = 4, Most = 220;

        private bool hasBegun;

        protected override void OnUpdate()
        {
            // Once true it stays true: growth waits for the first drawing at the least size, and
            // after that no longer asks whether the still is drawn.
            hasBegun |= still.IsDrawn;
            if (hasBegun)
                place.SizeDelta = new Vector2(place.Size.X < Most ? place.Size.X + Step : Least);
        }
    }
}
