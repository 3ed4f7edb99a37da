using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.Tutorial;

internal static class LessonIcons
{
    public static readonly Icon
        Pointer = new(p => Polygon(p, [-48, -82, 60, 14, 12, 20, 38, 72, 14, 84, -12, 32, -48, 62])),
        LeftStick = new(p => Stick(p, Join(Line(p, -0.13f, -0.26f, -0.13f, 0.24f, 0.14f), Line(p, -0.13f, 0.24f, 0.19f, 0.24f, 0.14f)))),
        RightStick = new(p => Stick(p, LetterR(p))),
        Gamepad = new(p => Join(
            Box(p, 0, -0.14f, 0.78f, 0.36f, 0.32f), Line(Mirror(p), 0.56f, -0.14f, 0.72f, 0.34f, 0.52f)));

    /// <summary>A stick from above, with an arrowhead on each side.</summary>
    private static float Stick(Vector2 p, float letter)
        => Join(Cut(Disc(p, 0, 0, 0.56f), letter), Polygon(Around(p, 4), [-15, -74, 0, -94, 15, -74]));

    private static float LetterR(Vector2 p) => Join(
        Line(p, -0.15f, -0.26f, -0.15f, 0.26f, 0.13f), Line(p, 0.02f, 0.03f, 0.18f, 0.26f, 0.13f),
        MathF.Max(MathF.Abs(Box(p, -0.1f, -0.12f, 0.27f, 0.14f, 0.14f)) - 0.06f, -0.15f - p.X));
}
