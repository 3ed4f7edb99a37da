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

    private void Run(double seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
            stand.Frame();
    }
}
