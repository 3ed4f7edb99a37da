using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Flat ground details without an outline, so that they draw no attention.
public static class Litter
{
    public static readonly Model Pebbles = Flat("Pebbles", s =>
    {
        foreach (var (x, z, radius) in new[] { (0f, 0f, .15f), (.24f, .1f, .09f), (.06f, -.22f, .075f) })
            s.Ink(0xC9C8D2, 0x8A8CA0).At(x, radius * .3f, z).Turn(0, x * 300, 0).Size(1.15f, .7f, .9f).Ball(radius, 7, 4);
    });

    /// Pressed into a path.
    public static readonly Model Dents = Inlay.Of("Dents", s =>
    {
        foreach (var (i, (x, z, radius)) in new[] { (0f, 0f, .19f), (.5f, .26f, .11f), (-.3f, .42f, .08f) }.Index())
            s.At(x, 0, z).Size(1.3f, 1, .9f).Ink(0xD8C4A4, 0xC8B090).Disc(1, radius, 6, .25f, i)
                .Ink(0xA4805C, 0xA4805C).Disc(0, radius + .035f, 6, .25f, i);
    });

    public static readonly Model Leaves = Inlay.Of("Leaves", s =>
    {
        foreach (var (x, z, turn, ink) in new[] { (0f, 0f, 20, 0xE0B04Cu), (.3f, .16f, 110, 0xD08840u), (-.18f, .3f, 200, 0xC8BC50u) })
            s.Ink(ink, ink).At(x, 0, z).Turn(0, turn, 0).Leaf(3, .28f, .16f);
    });

    public static readonly Model
        Apples = Strewn("Apples", 3, s => s.Ink(0xF0503C, 0xA82836).Ball(.13f, 7, 5)),
        Shards = Strewn("Shards", 4, s => s.Ink(0xE08A58, 0xB8603E).Lathe(3, (.15f, 0), (0, .07f))),
        Shavings = Strewn("Shavings", 5, s => s.Ink(0xEBC890, 0xD8A468).Box(.22f, .03f, .07f, 0)),
        Soot = Strewn("Soot", 4, s => s.Ink(0x5E5668, 0x4A4458).Lathe(5, (.13f, -.03f), (0, .04f))),
        Embers = Strewn("Embers", 3, s => s.Glow(0xE8763C, .5f).Lathe(5, (.08f, -.03f), (0, .07f))),
        Bones = Strewn("Bones", 2, s => s.Ink(0xE6DAC0, 0xD0C0A0).Tube(4, (-.2f, 0, 0, .07f), (0, 0, 0, .03f), (.2f, 0, 0, .07f)));

    private static Model Strewn(string name, int count, Action<Sculptor> piece) => Flat(name, s =>
    {
        foreach (var at in Strew.Disc(count, .4f))
            piece(s.At(at.X, .04f, at.Z).Turn(0, at.Turn, 0));
    });

    private static Model Flat(string name, Action<Sculptor> sculpt) => new(name, sculpt) { HasOutline = false, CastsShadow = false };
}
