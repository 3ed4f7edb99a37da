using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Draws blob shadows, on quality levels where real shadows cost too much.</summary>
internal sealed class BlobPainter(ShapeStore shapes) : IDisposable
{
    private const float Height = 0.02f;

    /// <summary>
    /// How far a blob lies away from the sun, as a share of a real shadow's way. A figure has thin legs, and seems to float unless they
    /// stand in its blob.
    /// </summary>
    private const float ThingSlant = 0.55f, FigureSlant = 0.18f;

    private readonly InstanceBuffer blobs = new();

    public void Draw(ShaderProgram program, DrawList list, FrameView view)
    {
        blobs.Clear();
        foreach (var figure in list.Figures)
            AddFigure(figure, view);
        foreach (var batch in list.Batches)
        {
            if (batch.Model is not { CastsShadow: true, HasSpot: true })
                continue;
            foreach (var thing in batch.Things)
                Add(thing.Object.World, batch.Model, 0.8f, ThingSlant, view);
        }
        foreach (var scatter in list.Scatters)
        {
            if (scatter.Model is not { CastsShadow: true, HasSpot: true } || !shapes.Has(scatter.Model))
                continue;
            foreach (var place in scatter.SeenBy(view.Seen, margin: 1))
                Add(place, scatter.Model, 0.65f, ThingSlant, view);
        }
        blobs.Upload();
        shapes.Get(Square.Shape).Draw(blobs, 0, blobs.Count);
    }

    public void Dispose() => blobs.Dispose();

    /// <summary>The blob follows the bones: it shrinks as the figure falls to pieces or sinks into the ground.</summary>
    private void AddFigure(SkinnedRenderer figure, FrameView view)
    {
        Vector3 now = default, atRest = default;
        for (var i = 0; i < figure.Bones.Count; i++)
        {
            now += figure.Places[i].Translation;
            atRest += figure.Bones.Rest[i];
        }
        var upright = Math.Clamp(1.4f * now.Y / MathF.Max(atRest.Y, 0.01f), 0, 1);
        var moved = Matrix4x4.CreateTranslation(((now - atRest) / figure.Bones.Count) with { Y = 0 });
        Add(moved * figure.Object.World, figure.Model, 0.55f * upright, FigureSlant, view);
    }

    private void Add(Matrix4x4 world, Model model, float share, float slant, FrameView view)
    {
        if (!shapes.Has(model))
            return;
        var shape = model.Rough;
        var centre = Vector3.Transform(shape.Centre, world);
        var radius = shape.Radius * share * world.X.AsVector3().Length();
        if (!view.Seen.Sees(centre, radius + 1))
            return;
        var away = view.ToSun * (-slant * centre.Y / view.ToSun.Y);
        var place = Matrix4x4.CreateScale(radius, 1, radius * 0.8f)
            * Matrix4x4.CreateTranslation(centre.X + away.X, Height, centre.Z + away.Z);
        blobs.Add(new Instance(place, Vector4.One, default));
    }
}
