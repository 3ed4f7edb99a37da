using System.Numerics;

namespace Cairnfall.Stage.Tests;

public sealed class ScreenPartsTests : IDisposable
{
    private readonly Stand stand = new();

    public void Dispose() => stand.Dispose();

    [Theory]
    [InlineData(1024, 768, 1920, 1440)]
    [InlineData(1280, 720, 1920, 1080)]
    [InlineData(1680, 720, 2520, 1080)]
    public void A_canvas_is_never_smaller_than_its_reference_size(int width, int height, int unitsWide, int unitsHigh)
    {
        stand.Resize(width, height);
        stand.Frame();

        Assert.Equal(new Vector2(unitsWide, unitsHigh), Vector2.Round(stand.Canvas.Rect.Size));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_entry_comes_into_view_by_the_shortest_way(bool sideways)
    {
        var place = stand.Canvas.Rect.AddRect("Place").Pin(At.Center, 0, 0, 400, 400);
        var list = sideways ? place.AddStrip("List") : place.AddScrollView("List");
        list.Content.Object.Add(new Row { Downwards = !sideways });
        var entries = Enumerable.Range(0, 20).Select(_ => list.Content.AddRect("Entry").Pin(At.Center, 0, 0, 100, 100)).ToList();

        list.BringIntoView(entries[10]);
        Run(0.3);
        Assert.Equal([8, 9, 10], InView());

        list.BringIntoView(entries[9], seconds: 0);
        Assert.Equal([8, 9, 10], InView());

        list.BringIntoView(entries[0], seconds: 0);
        Assert.Equal([0, 1, 2, 3], InView());

        IEnumerable<int> InView() => Enumerable.Range(0, entries.Count)
            .Where(i => entries[i].ScreenArea.Overlap(place.ScreenArea).Size is { X: > 99, Y: > 99 });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Dragging_the_thumb_to_its_end_shows_the_end_of_the_list(bool sideways)
    {
        var place = stand.Canvas.Rect.AddRect("Place").Pin(At.Center, 0, 0, 400, 400);
        var list = sideways ? place.AddStrip("List") : place.AddScrollView("List");
        list.Content.Object.Add(new Row { Downwards = !sideways });
        for (var i = 0; i < 20; i++)
            list.Content.AddRect("Entry").Pin(At.Center, 0, 0, 100, 100);
        stand.Frame();

        var view = place.ScreenArea;
        Drag(sideways ? view.Min + new Vector2(40, 10) : view.Max - new Vector2(10, 40), sideways ? new(400, 0) : new(0, -400));
        Assert.Equal(sideways ? 1 : 0, sideways ? list.NormalizedPosition.X : list.NormalizedPosition.Y);
    }

    [Fact]
    public void Particles_keep_their_rate_in_a_pause_and_die_out()
    {
        var sparks = stand.Canvas.Rect.AddRect("Sparks").Object.Add(new CanvasParticles { Rate = 20, Life = (1, 1) });
        Show.Clock.Scale = 0;

        Run(3);
        Assert.InRange(sparks.Count, 19, 21);

        sparks.Rate = 0;
        Run(1.1);
        Assert.Equal(0, sparks.Count);
    }

    private void Drag(Vector2 from, Vector2 way)
    {
        Show.Devices.MousePosition = from;
        Show.Devices.Press(Key.MouseLeft);
        for (var step = 0; step <= 10; step++)
        {
            Show.Devices.MousePosition = from + way * step / 10;
            stand.Frame();
        }
        Show.Devices.Release(Key.MouseLeft);
        stand.Frame();
    }

    private void Run(double seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
            stand.Frame();
    }
}
