using System.Numerics;

namespace Cairnfall.Stage;

internal sealed partial class RibbonPainter
{
    /// <summary>The width of the ink around a swoosh, in units: as thick as a figure's outline in a match.</summary>
    private const float InkWidth = 0.055f;

    private const int SwooshSteps = 24;

    /// <summary>The lines between a swoosh's strips, outermost first, at this step and at the one before.</summary>
    private readonly Vector3[] lines = new Vector3[5], linesBefore = new Vector3[5];

    /// <summary>A sickle, widest behind the blade. Its outer third is solid, between two strips of ink; the rest fades inwards.</summary>
    private void AddSwoosh(Swoosh swoosh)
    {
        var color = swoosh.Input(MaterialInput.Color, Vector4.One);
        color.W *= swoosh.Input(MaterialInput.Alpha, 1);
        if (color.W <= 0)
            return;
        var line = Ink with { W = color.W };
        for (var step = 0; step <= SwooshSteps; step++)
        {
            PlaceLines(swoosh, step / (float)SwooshSteps);
            if (step > 0)
            {
                AddStrip(step, 0, line, line);
                AddStrip(step, 1, color, color);
                AddStrip(step, 2, line, line);
                AddStrip(step, 3, color with { W = color.W * 0.5f }, color with { W = 0 });
            }
            lines.CopyTo(linesBefore, 0);
        }
    }

    private void PlaceLines(Swoosh swoosh, float share)
    {
        var (sine, cosine) = MathF.SinCos(Angles.Radians(float.Lerp(swoosh.Tail, swoosh.Head, share)));
        var width = (swoosh.Radius - swoosh.InnerRadius) * MathF.Sin(MathF.PI * 0.94f * share * share);
        var thickness = MathF.Min(InkWidth / swoosh.Object.WorldScale, width / 4);
        var solid = swoosh.Radius - width / 3;
        Place(0, swoosh.Radius + thickness);
        Place(1, swoosh.Radius);
        Place(2, solid);
        Place(3, solid - thickness);
        Place(4, swoosh.Radius - width);

        void Place(int line, float radius)
            => lines[line] = Vector3.Transform(new Vector3(sine, 0, cosine) * radius, swoosh.Object.World);
    }

    /// <summary>The tail fades out over the first half.</summary>
    private void AddStrip(int step, int line, Vector4 outer, Vector4 inner)
    {
        var (before, here) = (MathF.Min(1, 2 * (step - 1f) / SwooshSteps), MathF.Min(1, 2f * step / SwooshSteps));
        Band(linesBefore[line + 1], linesBefore[line], lines[line + 1], lines[line],
            inner with { W = inner.W * before }, outer with { W = outer.W * before },
            inner with { W = inner.W * here }, outer with { W = outer.W * here });
    }
}
