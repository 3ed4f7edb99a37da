using System.Numerics;
using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// <summary>Draws ground marks: over grass and paths, under all other geometry.</summary>
internal sealed class MarkPainter(ShapeStore shapes)
{
    /// <summary>How much larger than its shape a mark is drawn, in units.</summary>
    private const float Edge = 0.2f;

    private const int TopLayer = 2;

    /// <summary>How strongly an edge shows through what covers it.</summary>
    private const float HiddenStrength = 1 / 3f;

    private static readonly Vector4 Pale = new(1, 0.95f, 0.86f, 1);

    private readonly List<GroundMark> seen = [];

    public bool IsInSight => seen.Count > 0;

    public void Gather(DrawList list, FrameView view)
    {
        seen.Clear();
        foreach (var mark in list.Marks)
        {
            if (view.Seen.Sees(mark.Object.Position, MathF.Max(mark.Radius, mark.Length + mark.Width) * mark.Object.WorldScale + Edge))
                seen.Add(mark);
        }
    }

    /// <summary>Marks with a solid edge announce a blow, so they lie over all others, except over marks that show through.</summary>
    public void Draw(ShaderProgram program)
    {
        for (var layer = 0; layer <= TopLayer; layer++)
        {
            foreach (var mark in seen)
            {
                if (LayerOf(mark) == layer)
                    Draw(program, mark, isHidden: false);
            }
        }
    }

    /// <summary>Draws the edges of marks with ShowsThrough where something covers them, `nearer` units in front of the ground.</summary>
    public void DrawHidden(ShaderProgram program, float nearer)
    {
        program.Set("nearer", nearer);
        foreach (var mark in seen)
        {
            if (mark.ShowsThrough)
                Draw(program, mark, isHidden: true);
        }
        program.Set("nearer", 0f);
    }

    private static int LayerOf(GroundMark mark) => mark.ShowsThrough ? TopLayer : mark.Edge == MarkEdge.Solid ? 1 : 0;

    private void Draw(ShaderProgram program, GroundMark mark, bool isHidden)
    {
        var world = mark.Object.World;
        var scale = new Vector3(world.M11, world.M12, world.M13).Length();
        if (scale < 1e-4f)
            return;
        // The shader gets sizes in world units, so that edges are equally thick on every mark.
        var place = Instance.Of(mark, Matrix4x4.CreateScale(1 / scale) * world);
        var (radius, length, halfWidth) = (mark.Radius * scale, mark.Length * scale, mark.Width * scale / 2);
        program.Set("rowX", place.X);
        program.Set("rowY", place.Y);
        program.Set("rowZ", place.Z);
        program.Set("extent", mark.Shape is MarkShape.Lane or MarkShape.Arrow
            ? new Vector4(-halfWidth - 0.1f, -0.1f, 2 * halfWidth + 0.2f, length + 0.2f)
            : new Vector4(-radius - 0.1f, -radius - 0.1f, 2 * radius + 0.2f, 2 * radius + 0.2f));
        program.Set("shape", (int)mark.Shape);
        program.Set("edgeKind", (int)mark.Edge);
        program.Set("sizes", new Vector4(radius, mark.InnerRadius * scale, Angles.Radians(mark.Angle) / 2, halfWidth));
        program.Set("reach", length);
        program.Set("fan", mark.Reaches is null ? 0 : Angles.Radians(-mark.AngleOfRay(0)));
        if (mark.Reaches is { } reaches)
            program.Set("reaches", MemoryMarshal.Cast<float, Vector4>(reaches));
        program.Set("fill", MathF.Max(mark.Input(MaterialInput.Fill, 0), mark.Input(MaterialInput.Progress, 0)));
        program.Set("alpha", mark.Input(MaterialInput.Alpha, 1) * (isHidden ? HiddenStrength : 1));
        program.Set("inside", isHidden ? default : mark.Input(MaterialInput.Color, new Vector4(1, 1, 1, 0.3f)));
        program.Set("edge", mark.Input(MaterialInput.ColorB, Pale));
        program.Set("scroll", mark.Input(MaterialInput.MainTexture, Vector4.UnitZ));
        shapes.Get(Square.Shape).Draw();
    }
}
