/*
 * Makes small ground details in two ways: Flat gives solid pieces without outline or shadow, and
 * Inlay.Of gives pieces that lie in the ground itself. Strewn and Pressed choose between the two
 * and share one loop, which scatters copies of a single piece.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Flat ground details without an outline, so that they draw no attention.</summary>
public static class Litter
{
    public static readonly Model Pebbles = Flat("Pebbles", s =>
    {
        // A pebble's centre is at .3 of its radius and its half height is .7, so .4 of the radius
        // is sunk in the ground: .06 for the largest.
        foreach (var (x, z, radius) in new[] { (0f, 0f, .15f), (.24f, .1f, .09f), (.06f, -.22f, .075f) })
            s.Ink(0xC9C8D2, 0x8A8CA0).At(x, radius * .3f, z).Turn(0, x * 300, 0).Size(1.15f, .7f, .9f).Ball(radius, 7, 4);
    });

    /// <summary>Shallow dents in the ground of a path.</summary>
    public static readonly Model Dents = Inlay.Of("Dents", s =>
    {
        // Both discs of a dent share a centre and the index i, and the second is .035 wider, which
        // leaves a darker rim around the first.
        foreach (var (i, (x, z, radius)) in new[] { (0f, 0f, .19f), (.5f, .26f, .11f), (-.3f, .42f, .08f) }.Index())
            s.At(x, 0, z).Size(1.3f, 1, .9f).Ink(0xD8C4A4, 0xC8B090).Disc(1, radius, 6, .25f, i)
                .Ink(0xA4805C, 0xA4805C).Disc(0, radius + .035f, 6, .25f, i);
    });

    public static readonly Model Leaves = Inlay.Of("Leaves", s =>
    {
        foreach (var (x, z, turn, ink) in new[] { (0f, 0f, 20, 0xE0B04Cu), (.3f, .16f, 110, 0xD08840u), (-.18f, .3f, 200, 0xC8BC50u) })
            s.Ink(ink, ink).At(x, 0, z).Turn(0, turn, 0).Leaf(3, .28f, .16f);
    });

    /// <summary>
    /// Apples and bones have volume and go through Strewn; the other four are flat shapes and go
    /// through Pressed.
    /// </summary>
    public static readonly Model
        Apples = Strewn("Apples", 3, s => s.Ink(0xF0503C, 0xA82836).Ball(.13f, 7, 5)),
        Bones = Strewn("Bones", 2, s => s.Ink(0xE6DAC0, 0xD0C0A0).Tube(4, (-.2f, 0, 0, .07f), (0, 0, 0, .03f), (.2f, 0, 0, .07f))),
        Shards = Pressed("Shards", 4, s => s.Ink(0xE89464, 0xB8603E).Disc(3, .14f, 3)),
        Shavings = Pressed("Shavings", 5, s => s.Ink(0xEBC890, 0xD8A468).Lay(3, Inlay.Rectangle(.12f, .038f))),
        Soot = Pressed("Soot", 4, s => s.Ink(0x665E70, 0x565064).Disc(3, .12f, 5)),
        Embers = Pressed("Embers", 3, s => s.Ink(0xFFA050, 0xE8642C).Disc(4, .06f, 5).Ink(0x9A4A38, 0x8A4034).Disc(3, .1f, 5));

    private static Model Strewn(string name, int count, Action<Sculptor> piece) => Flat(name, s => Strewn(s, count, .04f, piece));

    /// <summary>The pieces lie in the ground, so that warnings are drawn over them.</summary>
    private static Model Pressed(string name, int count, Action<Sculptor> piece) => Inlay.Of(name, s => Strewn(s, count, 0, piece));

    /// <summary>
    /// The place and turn are set before the piece is drawn, so a piece should only choose ink and
    /// shape. Calling At inside it would replace its scattered place, and all copies would land on
    /// one spot.
    /// </summary>
    private static void Strewn(Sculptor s, int count, float height, Action<Sculptor> piece)
    {
        foreach (var at in Strew.Disc(count, .4f))
            piece(s.At(at.X, height, at.Z).Turn(0, at.Turn, 0));
    }

    private static Model Flat(string name, Action<Sculptor> sculpt) => new(name, sculpt) { HasOutline = false, CastsShadow = false };
}
