using System.Numerics;

namespace Cairnfall.Stage;

// Bolts of lightning: a zigzag with a dark outline and a white core.
internal sealed partial class RibbonPainter
{
    /// <summary>In units: from one corner to the next, the outline, and how far a bolt is drawn in front of the bodies it joins.</summary>
    private const float BoltStride = 0.55f, BoltOutline = 0.045f, BoltOver = 1.2f;

    /// <summary>A bolt fades by becoming thinner, because translucent layers would show through each other.</summary>
    private void AddBolt(LineRenderer line, Vector3 eye)
    {
        var (from, to) = (line.Points[0], line.Points[^1]);
        var (toEye, left) = (Vector3.Normalize(eye - from), line.Input(MaterialInput.Alpha, 1));
        var across = Vector3.Cross(to - from, toEye);
        if (across.LengthSquared() < 1e-4f || left <= 0)
            return;
        across = Vector3.Normalize(across);
        var steps = Math.Clamp((int)(Vector3.Distance(from, to) / BoltStride), 2, LinePath.Steps);
        var half = line.Width / 2 * left;
        AddLayer(half, BoltOutline * MathF.Min(1, 3 * left), Ink);
        AddLayer(half, 0, line.Input(MaterialInput.Color, Vector4.One));
        AddLayer(half * 0.4f, 0, Vector4.One);

        void AddLayer(float halfWidth, float rim, Vector4 color)
        {
            var (before, near) = (Vector3.Zero, Vector3.Zero);
            for (var i = 0; i <= steps; i++)
            {
                var isEnd = i == 0 || i == steps;
                var here = LinePath.At(line, i / (float)steps) + toEye * BoltOver + across * (isEnd ? 0 : LinePath.Zigzag(line, i));
                var far = across * (halfWidth * (isEnd ? 0.3f : 1) + rim);
                if (i > 0)
                    Band(before - near, before + near, here - far, here + far, color, color, color, color);
                before = here;
                near = far;
            }
        }
    }
}
