/*
 * Collects the skinned figures in sight, then draws those of the wanted passes with the shader
 * program the caller hands in. Gather must come first: it refills the list of figures and packs
 * their bone matrices into one shared array. Has and Draw only read these, so several draws can
 * reuse one gathering until the next Gather overwrites it.
 */
using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Which figures a pass draws. Findable ones are solid and have a silhouette.</summary>
[Flags]
internal enum FigurePass { Plain = 1, Findable = 2, Translucent = 4, All = 7 }

/// <summary>Draws skinned figures, one call each.</summary>
internal sealed class FigurePainter(ShapeStore shapes)
{
    private const int RowsPerBone = 3;

    private readonly List<(SkinnedRenderer Figure, int FirstRow, Instance Colors)> seen = [];
    private Vector4[] rows = new Vector4[1024];

    public void Gather(DrawList list, FrameView view)
    {
        seen.Clear();
        var used = 0;
        foreach (var figure in list.Figures)
        {
            if (!shapes.Has(figure.Model))
                continue;
            var world = figure.Object.World;
            var shape = figure.Model.Rough;
            if (!view.Seen.Sees(Vector3.Transform(shape.Centre, world), shape.Radius * 2))
                continue;
            // The row count before adding is this figure's first row: if the first figure has 20
            // bones, the second starts at row 60.
            seen.Add((figure, used, Instance.Of(figure, world)));
            used = AddRows(figure, world, used);
        }
    }

    public bool Has(FigurePass pass)
    {
        foreach (var (figure, _, colors) in seen)
        {
            if (PassOf(figure, colors) == pass)
                return true;
        }
        return false;
    }

    public void Draw(ShaderProgram program, FigurePass passes)
    {
        foreach (var (figure, firstRow, colors) in seen)
        {
            if ((passes & PassOf(figure, colors)) == 0)
                continue;
            if (figure.Silhouette is { } color)
                program.Set("silhouette", color.AsVector());
            program.Set("bones", rows.AsSpan(firstRow, figure.Bones.Count * RowsPerBone));
            program.Set("tint", colors.Tint);
            program.Set("glow", colors.Glow);
            shapes.Get(figure.Model).Draw();
        }
    }

    /// <summary>
    /// Translucency is checked first, so a translucent figure with a silhouette does not count as
    /// Findable.
    /// </summary>
    private static FigurePass PassOf(SkinnedRenderer figure, in Instance colors)
        => !colors.IsSolid ? FigurePass.Translucent : figure.Silhouette is null ? FigurePass.Plain : FigurePass.Findable;

    private int AddRows(SkinnedRenderer figure, Matrix4x4 world, int used)
    {
        var bones = figure.Bones;
        if (rows.Length < used + bones.Count * RowsPerBone)
            Array.Resize(ref rows, rows.Length * 2);
        for (var i = 0; i < bones.Count; i++)
        {
            // Taking off the bone's rest position first makes the bone's place turn vertices about
            // the joint, not about the model's origin.
            var place = Matrix4x4.CreateTranslation(-bones.Rest[i]) * figure.Places[i] * world;
            // Each row holds one matrix column, with the translation last. The fourth column is
            // left out, being 0, 0, 0, 1 in an affine transform.
            rows[used++] = new Vector4(place.M11, place.M21, place.M31, place.M41);
            rows[used++] = new Vector4(place.M12, place.M22, place.M32, place.M42);
            rows[used++] = new Vector4(place.M13, place.M23, place.M33, place.M43);
        }
        return used;
    }
}
