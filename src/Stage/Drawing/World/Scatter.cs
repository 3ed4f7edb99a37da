using System.Numerics;

namespace Cairnfall.Stage;

/// The same small model at many places that never change: flowers, pebbles, ferns. Places are relative to the object.
public sealed class Scatter(Model model, Matrix4x4[] places) : Drawn
{
    public Model Model => model;
    public Matrix4x4[] Places => places;
}
