/*
 * Checks the contrast of text colours against what lies behind them, from 4.5, the least that WCAG
 * asks of normal text, to 21, the greatest possible.
 */
using static Cairnfall.Stage.Palette;

namespace Cairnfall.Stage.Tests;

public class PaletteTests
{
    /// <summary>Outlined letters stand on their outline, plain ones on the panel.</summary>
    [Fact]
    public void Every_text_can_be_read_where_it_stands()
    {
        Color[] outlined = [Color.White, Pale, Golden, Good, Bad, Gold.Light, Gold.Full];
        Color[] plain = [Color.White, Pale, Golden, Good, Bad];
        Color[] panels = [Well.Top, Well.Bottom, Dark.Top, Palette.Bubble.Top, Palette.Bubble.Bottom];

        var pairs = outlined.Select(text => (text, Ink))
            .Concat(plain.SelectMany(text => panels.Select(panel => (text, panel))))
            .Concat([(Muted, Well.Top), (Muted, Well.Bottom), (Muted, Palette.Bubble.Top), (Muted, Dark.Top)])
            .Concat([(Ink, Color.White), (Ink, Steel.Light)]);

        Assert.All(pairs, pair => Assert.InRange(Color.Contrast(pair.Item1, pair.Item2), 4.5f, 21f));
    }
}
