/*
 * Checks canvases as a player meets them: which one gets a touch, where layouts put their
 * children, how lists scroll and clip, and what a still interface costs. Each test builds its
 * content on a Stand and reads screen areas, in pixels counted from the bottom, or asks Top for
 * the object that is touched. Changes to layout show only after stand.Frame() or LayoutNow().
 */
using System.Numerics;

namespace Cairnfall.Stage.Tests;

public class CanvasTests
{
    [Fact]
    public void A_popup_lies_on_top_until_it_gives_its_order_back()
    {
        using var stand = new Stand();
        var popup = Canvas.Create("Popup", parent: stand.Canvas.Object);
        popup.Rect.AddRect("Question").Object.Add<TouchArea>();
        var other = Canvas.Create("Other", sortingOrder: 100);
        other.Rect.AddRect("Menu").Object.Add<TouchArea>();

        // The popup has no order of its own yet and lies with its parent canvas, below order 100.
        Assert.Equal("Menu", Top());
        popup.OverridesSorting = true;
        popup.SortingOrder = 200;
        Assert.Equal("Question", Top());
        // Hiding the parent hides the popup too, even while it overrides the sorting.
        stand.Canvas.Enabled = false;
        Assert.Equal("Menu", Top());
        stand.Canvas.Enabled = true;
        popup.Enabled = false;
        Assert.Equal("Menu", Top());
        popup.Enabled = true;
        // Other still lies above once the popup gives up its order, but it no longer catches
        // touches, so the search goes on to what lies beneath.
        other.CatchesTouches = false;
        popup.OverridesSorting = false;
        Assert.Equal("Question", Top());
    }

    [Fact]
    public void Rows_and_grids_leave_no_room_for_the_absent()
    {
        using var stand = new Stand();
        var column = stand.Canvas.Rect.AddRect("Column").Pin(At.UpperLeft, 0, 0, 500, 0);
        column.Object.Add(new Row { Downwards = true, Spacing = 10, Padding = 20, Stretches = true });
        // Only the height follows the content; the width stays at the pinned 500.
        column.Object.Add(new Hug { Width = false });
        var grid = column.AddRect("Grid");
        grid.Object.Add(new Grid { CellSize = new(100, 50), Spacing = new(20, 10) });
        var cells = Enumerable.Range(0, 6).Select(i => grid.AddRect($"{i}")).ToArray();
        var foot = column.AddRect("Foot");
        foot.Object.Add(new SizeWish { Preferred = new(0, 30) });
        cells[1].Object.Active = false;

        column.LayoutNow();

        // From the top: padding 20, two grid rows 50 + 10 + 50, spacing 10, foot 30, padding 20.
        // The grid is 500 - 2 * 20 = 460 wide, which holds exactly four cells: 4 * 100 + 3 * 20.
        Assert.Equal(new Vector2(500, 20 + 110 + 10 + 30 + 20), column.Size);
        // With cell 1 absent, cell 2 moves up to the second place, at 20 + 100 + 20 = 140.
        Assert.Equal(new Area(new(140, 1080 - 70), new(240, 1080 - 20)), cells[2].ScreenArea);
        // Cell 5 is the fifth one present and so opens the second row, 20 + 50 + 10 = 80 below the
        // top.
        Assert.Equal(new Area(new(20, 1080 - 130), new(120, 1080 - 80)), cells[5].ScreenArea);
        Assert.Equal(new Area(new(20, 1080 - 170), new(480, 1080 - 140)), foot.ScreenArea);
    }

    [Fact]
    public void A_list_shows_and_feels_only_what_lies_in_its_window()
    {
        using var stand = new Stand();
        var list = stand.Canvas.Rect.AddScrollView("List");
        list.Object.Get<Rect>()!.Pin(At.LowerLeft, 0, 100, 200, 200);
        var entry = list.Content.AddRect("Entry").FillTop(100);
        entry.Object.Add<TouchArea>();
        // 500 of content in a window of 200 leaves 300 to scroll.
        list.Content.Object.Add(new SizeWish { Preferred = new(0, 500) });
        stand.Frame();

        Assert.Equal((new Vector2(0, 1), "Entry"), (list.NormalizedPosition, Top(new(50, 250))));
        list.NormalizedPosition = new(0, 0.75f);
        // Position 1 is the top, so 0.75 moves the content up by a quarter of 300.
        Assert.Equal(75, list.Content.AnchoredPosition.Y, 2);
        // The entry now spans 275 to 375 on the screen, but the window ends at 300: 290 hits it,
        // while 330 is cut off.
        Assert.Equal(("Entry", null), (Top(new(50, 290)), Top(new(50, 330))));

        list.Content.AnchoredPosition = new(0, 9000);
        stand.Frame();
        // A position set beyond the end is brought back to the limit of 300 in the next frame.
        Assert.Equal(300, list.Content.AnchoredPosition.Y, 2);
    }

    /// <summary>Some systems give a minimised window no size.</summary>
    [Fact]
    public void A_window_that_was_minimised_comes_back_as_it_was()
    {
        using var stand = new Stand();
        var list = stand.Canvas.Rect.AddWindow("Shop", "Shop").Content.AddScrollView("List").Content;
        list.Object.Add(new Row { Downwards = true, Stretches = true });
        var card = list.AddStory("Card", "A helmet with horns");
        stand.Frame();
        var before = card.Rect.ScreenArea;
        stand.Resize(0, 0);
        // This frame makes the layout run at size zero; without it the test would never meet that
        // case.
        stand.Frame();
        stand.Resize(1920, 1080);
        stand.Frame();
        Assert.Equal(before, card.Rect.ScreenArea);
    }

    [Fact]
    public void An_interface_that_stands_still_makes_no_garbage()
    {
        using var stand = new Stand();
        var window = stand.Canvas.Rect.AddWindow("Shop", "Shop").Content;
        var list = window.AddScrollView("List").Content;
        list.Object.Add(new Grid { CellSize = new(160, 200), Spacing = new(10, 10) });
        for (var i = 0; i < 40; i++)
            list.AddCard($"{i}", Icons.Sword, $"Lv. {i}", Palette.Blue).Face.AddBadge("New");
        window.AddSkillButton("Dash", Icons.Foot, Palette.Green, "L").Cooldown.FillAmount = 0.3f;
        window.AddStory("Tip", "Deal <color=yellow>15%</color> more damage.");
        // The first frames may allocate while text and layout are built, so they run before the
        // count starts.
        for (var i = 0; i < 5; i++)
            stand.Frame();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++)
            stand.Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static string? Top() => Top(new(500, 500));
    /// <summary>
    /// Gives the name of the touched object, or null where no canvas has anything to touch.
    /// </summary>
    private static string? Top(Vector2 at) => Show.Canvases.FindAt(at)?.Object.Name;
}
