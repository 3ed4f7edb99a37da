using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>The same model at many places that never change: flowers, hedges, trees. Places are relative to the object.</summary>
public sealed class Scatter(Model model, Matrix4x4[] places) : Drawn
{
    private readonly Matrix4x4[] seen = new Matrix4x4[places.Length];

    public Model Model => model;

    /// <summary>The bounds of all places relative to the object: centre and half size.</summary>
    private (Vector3 Middle, Vector3 Half) Spread { get; } = Around(places);

    private float LargestScale { get; } = places.Select(place => place.X.AsVector3().Length()).DefaultIfEmpty().Max();

    /// <summary>
    /// The world transforms of the instances within `margin` units of the view, valid until the next call. Assumes that the
    /// object is neither rotated nor scaled.
    /// </summary>
    internal ReadOnlySpan<Matrix4x4> SeenBy(Frustum view, float margin)
    {
        var (shape, origin, count) = (model.Rough, Object.Position, 0);
        var radius = shape.Radius * LargestScale + margin;
        if (!view.SeesBox(origin + Spread.Middle, Spread.Half + new Vector3(radius + shape.Centre.Length() * LargestScale)))
            return [];
        foreach (var place in places)
        {
            if (!view.Sees(origin + Vector3.Transform(shape.Centre, place), radius))
                continue;
            seen[count] = place;
            seen[count++].Translation += origin;
        }
        return seen.AsSpan(0, count);
    }

    private static (Vector3 Middle, Vector3 Half) Around(Matrix4x4[] places)
    {
        var (near, far) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var place in places)
            (near, far) = (Vector3.Min(near, place.Translation), Vector3.Max(far, place.Translation));
        return ((near + far) / 2, (far - near) / 2);
    }
}
