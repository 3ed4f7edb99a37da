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
    public static readonly Model Dents = Flat("Dents", s =>
    {
        foreach (var (x, z, radius) in new[] { (0f, 0f, .14f), (.55f, .3f, .09f), (-.3f, .5f, .07f) })
            s.Ink(0xBE8650, 0xAF7848).At(x, 0, z).Size(1.3f, .12f, .85f).Ball(radius, 9, 3, .5f);
    });

    public static readonly Model Leaves = Flat("Leaves", s =>
    {
        foreach (var (x, z, turn, ink) in new[] { (0f, 0f, 20, 0xF2B84Bu), (.3f, .16f, 110, 0xE58A3Cu), (-.18f, .3f, 200, 0xD9C24Eu) })
            s.Ink(ink, ink).At(x, .03f, z).Turn(0, turn, 8).Size(1, .12f, .5f).Ball(.115f, 6, 3);
    });

    private static Model Flat(string name, Action<Sculptor> sculpt) => new(name, sculpt) { HasOutline = false, CastsShadow = false };
}
