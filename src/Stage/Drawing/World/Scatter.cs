using System.Numerics;

namespace Cairnfall.Stage;

/// The same small model at many places that never change: flowers, pebbles, ferns. Places are relative to the object.
public sealed class Scatter(Model model, Matrix4x4[] places) : Drawn
{
    public Model Model => model;
    public Matrix4x4[] Places => places;

    /// The bounds of all instances relative to the object: centre and half size.
    internal (Vector3 Middle, Vector3 Half) Spread { get; } = Around(places);

    private static (Vector3 Middle, Vector3 Half) Around(Matrix4x4[] places)
    {
        var (near, far) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var place in places)
            (near, far) = (Vector3.Min(near, place.Translation), Vector3.Max(far, place.Translation));
        return ((near + far) / 2, (far - near) / 2);
    }
}
