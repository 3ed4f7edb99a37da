using Cairnfall.App.Meta.Screens;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// The staging of a result window: a sunset with rays and confetti for a win, a quiet night with fireflies for a loss.
/// `HeroTrigger` starts the hero's motion.
/// </summary>
public sealed record ResultMood(bool IsFestive, string HeroTrigger, Color Banner, Hue Letters, Hue Grass)
{
    public static readonly ResultMood
        Won = new(true, "Win", Color.Hex(0xF0504C), new(Color.Hex(0xFFFBE0), Color.Hex(0xFFC23A)),
            new(Color.Hex(0x9CCB52), Color.Hex(0x2F6B4A))),
        Lost = new(false, "Sulk", Color.Hex(0x6475D0), new(Color.White, Color.Hex(0xC9D2FF)),
            new(Color.Hex(0x3F6E6A), Color.Hex(0x1F2A4A)));

    private const float TitleSize = 104;

    /// <summary>The sun stands behind the hero, `heroX` to the right of the middle.</summary>
    public void AddBackdrop(Rect window, float heroX)
    {
        window.AddRect("Backdrop").Object.Add(new FixedBackdrop(new ResultHills(heroX, IsFestive, Grass)) { CatchesTouches = true });
        if (IsFestive)
            AddLeaves(window, heroX);
        else
            AddFireflies(window);
    }

    public void AddTitle(Rect page, string text)
    {
        var ribbon = page.AddRect("Banner").Object.Add(new Ribbon { Color = Banner });
        var title = ribbon.Rect.AddLabel("Title", text, TitleSize, TextLook.Thick);
        title.Color = Letters.Light;
        title.Shade = Letters.Full;
        title.Rect.Fill(0, 20);
        ribbon.Rect.PinCenter(At.Top, 0, -118, title.Wish.X + 400, 164).ComeIn(4);
    }

    /// <summary>A burst from behind the hero, then a slow fall from the upper edge.</summary>
    private static void AddLeaves(Rect window, float heroX)
    {
        Color[] colors = [Color.Hex(0x97DA4F), Color.Hex(0x4FA85A), Color.Hex(0xFFE39A), Color.Hex(0xF39A45)];
        window.AddRect("Burst").PinCenter(At.Center, heroX, 0, 120, 200).Object.Add(new CanvasParticles
        {
            Icon = Icons.Leaf, Colors = colors, Life = (2, 3.6f), Size = (40, 76), Speed = (700, 3400), Drag = 2.6f, Gravity = 330,
            Spin = 260, Sway = 24,
        }).Burst(60);
        window.AddRect("Leaves").FillTop(10).Object.Add(new CanvasParticles
        {
            Icon = Icons.Leaf, Colors = colors, Rate = 5, Life = (5, 7), Size = (34, 60), Speed = (110, 190), Direction = (250, 290),
            Spin = 120, Sway = 36,
        });
    }

    private static void AddFireflies(Rect window)
    {
        var meadow = window.AddRect("Fireflies").FillBottom(560);
        meadow.Object.Add(new CanvasParticles
        {
            Colors = [Color.Hex(0xF4FF9A), Color.Hex(0xFFE39A)], Rate = 9, Life = (3, 5), Size = (10, 20), Speed = (10, 40),
            Direction = (40, 140), Sway = 22,
        });
    }
}
