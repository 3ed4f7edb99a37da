using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.Shell;

/// <summary>Icons for buttons without a letter: the mouse's, and a gamepad's four face buttons by position.</summary>
internal static class KeyIcons
{
    public static readonly Icon
        MouseLeft = new(p => Mouse(p)),
        MouseRight = new(p => Mouse(new(-p.X, p.Y))),
        PadSouth = new(p => Pad(p, 0, 1)),
        PadEast = new(p => Pad(p, 1, 0)),
        PadWest = new(p => Pad(p, -1, 0)),
        PadNorth = new(p => Pad(p, 0, -1));

    /// <summary>Broad, with long buttons, so that left and right are told apart at a glance.</summary>
    private static float Mouse(Vector2 p)
    {
        var body = Box(p, 0, 0, 0.76f, 0.94f, 0.62f);
        var halves = Join(Line(p, 0, -0.9f, 0, 0.14f, 0.11f), Line(p, -0.76f, 0.14f, 0.76f, 0.14f, 0.11f));
        var button = MathF.Max(MathF.Max(body, p.X), p.Y - 0.14f);
        return Join(Cut(body, body + 0.14f), MathF.Max(halves, body), button);
    }

    /// <summary>Four face buttons, the one at (x, y) enlarged.</summary>
    private static float Pad(Vector2 p, float x, float y) => Join(
        Shapes.Disc(p, x * 0.56f, y * 0.56f, 0.36f), Shapes.Disc(Around(p, 4), 0, -0.56f, 0.17f));
}
