/*
 * Checks that rectangles convert correctly between screen pixels, canvas units and the positions
 * of their objects. The tests place rectangles on a Stand, change the window, parent, position or
 * offsets, and compare the resulting areas. ScreenArea is in pixels while AnchoredPosition and
 * SizeDelta are in canvas units, so ScaleFactor stands between them.
 */
using System.Numerics;

namespace Cairnfall.Stage.Tests;

public class RectTests
{
    /// <summary>Catches pixels mistaken for canvas units, which is right only at scale 1.</summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(2400, 1836)]
    public void A_hand_and_a_frame_find_the_button_in_every_window(int width, int height)
    {
        using var stand = new Stand(width, height);
        var canvas = stand.Canvas;
        var button = canvas.Rect.AddRect("Window").Pin(At.Right, -40, 0, 700, 600).AddRect("Button").Pin(At.LowerRight, -30, 20, 220, 80);
        // A scale other than 1 shows whether ScreenArea includes it: the button is 264 units wide,
        // not 220.
        button.Object.LocalScale = new(1.2f, 1.2f, 1);
        stand.Frame();

        var shown = button.ScreenArea;
        var hand = canvas.Rect.AddRect("Hand").PinCenter(At.LowerLeft, 0, 0, 50, 50);
        hand.AnchoredPosition = shown.Center / canvas.ScaleFactor;
        var frame = canvas.Rect.AddRect("Frame").PinCenter(At.LowerLeft, 0, 0, 0, 0);
        frame.AnchoredPosition = shown.Center / canvas.ScaleFactor;
        frame.SizeDelta = shown.Size / canvas.ScaleFactor;

        // The margins 40 and 30 add up to 70, and the window's lower edge lies 300 below the
        // middle. At 1920 by 1080 this gives 1920 - 70 - 264 = 1586 and 540 - 280 = 260.
        Near(new(width - 70 * canvas.ScaleFactor - shown.Width, height / 2f - (300 - 20) * canvas.ScaleFactor), shown.Min);
        Near(shown.Center, hand.ScreenArea.Center);
        Near(shown.Min, frame.ScreenArea.Min);
        Near(shown.Max, frame.ScreenArea.Max);
        Near(shown.Center, new(hand.Object.Position.X, hand.Object.Position.Y));
        // A point off the centre must survive the way to local units and back; swapped or mirrored
        // axes would show.
        Near(shown.At(new(0.3f, 0.8f)), button.ToScreen(button.ToLocal(shown.At(new(0.3f, 0.8f)))!.Value));
        Assert.True(button.Contains(shown.Min + Vector2.One));
        Assert.False(button.Contains(shown.Min - Vector2.One));
    }

    [Fact]
    public void Who_moves_the_object_moves_the_rectangle()
    {
        using var stand = new Stand();
        var page = stand.Canvas.Rect.AddRect("Page").Fill(100, 100, 100, 100);
        var card = stand.Canvas.Rect.AddRect("Card").Pin(At.UpperLeft, 300, -200, 100, 100);
        stand.Frame();
        var before = card.ScreenArea;

        card.Object.SetParent(page.Object, keepWorldPlace: true);
        stand.Frame();
        Near(before.Min, card.ScreenArea.Min);
        // The page begins 100 in from the left and top, so the same place is now 300 - 100 and
        // -200 + 100.
        Near(new(200, -100), card.AnchoredPosition);

        card.Object.LocalPosition = Vector3.Zero;
        stand.Resize(960, 540);
        stand.Frame();
        // Zero puts the card's pivot on the page's centre, half of 1720 by 880 from its upper left
        // corner. At half the window size the units stay the same and only the pixels halve.
        Near(new(860, -440), card.AnchoredPosition);
        Near(new(480, 270), new(card.Object.Position.X, card.Object.Position.Y));
    }

    [Fact]
    public void Offsets_move_one_side_at_a_time()
    {
        using var stand = new Stand();
        var view = stand.Canvas.Rect.AddRect("View").Fill(100, 50, 100, 50);
        view.Pivot = At.UpperLeft;
        // Repeated because the pivot has changed, so that the margins are certain before one side
        // moves.
        view.Fill(100, 50, 100, 50);

        view.OffsetMax = new(-600, view.OffsetMax.Y);

        // Only the right edge moves, to 1920 - 600 = 1320; the top stays at 1080 - 50.
        Assert.Equal(new Area(new(100, 50), new(1320, 1030)), view.ScreenArea);
        Assert.Equal(new Vector2(100, 50), view.OffsetMin);
    }

    /// <summary>
    /// Allows 0.02 of distance for rounding, as exact equality would fail on scaled floats.
    /// </summary>
    internal static void Near(Vector2 expected, Vector2 actual)
        => Assert.True(Vector2.Distance(expected, actual) < 0.02f, $"{expected} is not {actual}");
}
