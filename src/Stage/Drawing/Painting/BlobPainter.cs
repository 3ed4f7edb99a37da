using System.Numerics;

namespace Cairnfall.Stage;

/// Draws blob shadows, on quality levels where real shadows cost too much.
internal sealed class BlobPainter(ShapeStore shapes) : IDisposable
{
    private const float Height = 0.02f;

    private readonly InstanceBuffer blobs = new();

    public void Draw(ShaderProgram program, DrawList list, FrameView view)
    {
        blobs.Clear();
        foreach (var figure in list.Figures)
            Add(figure.Object, figure.Model, 0.55f, view);
        foreach (var batch in list.Batches)
        {
            if (batch.Model is not { CastsShadow: true, HasSpot: true })
                continue;
            foreach (var thing in batch.Things)
                Add(thing.Object, batch.Model, 0.8f, view);
        }
        foreach (var scatter in list.Scatters)
        {
            if (scatter.Model is not { CastsShadow: true, HasSpot: true } || !shapes.Has(scatter.Model))
                continue;
            foreach (var place in scatter.SeenBy(view.Seen, margin: 1))
                Add(place, place.X.AsVector3().Length(), scatter.Model, 0.65f, view);
        }
        blobs.Upload();
        shapes.Get(Square.Shape).Draw(blobs, 0, blobs.Count);
    }

    public void Dispose() => blobs.Dispose();

    private void Add(SceneObject thing, Model model, float share, FrameView view)
        => Add(thing.World, thing.LocalScale.X, model, share, view);

    private void Add(Matrix4x4 world, float scale, Model model, float share, FrameView view)
    {
        if (!shapes.Has(model))
            return;
        var shape = model.Rough;
        var centre = Vector3.Transform(shape.Centre, world);
        var radius = shape.Radius * share * scale;
        if (!view.Seen.Sees(centre, radius + 1))
            return;
        // Away from the sun, but still touching the feet.
        var away = view.ToSun * (-0.65f * centre.Y / view.ToSun.Y);
        var place = Matrix4x4.CreateScale(radius, 1, radius * 0.8f)
            * Matrix4x4.CreateTranslation(centre.X + away.X, Height, centre.Z + away.Z);
        blobs.Add(new Instance(place, Vector4.One, default));
    }
}
