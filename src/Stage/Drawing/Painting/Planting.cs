/*
 * Keeps one buffer of world transforms for a scatter and draws all of them with one call,
 * refilling the buffer first if the object's world matrix has changed.
 */
using System.Numerics;

namespace Cairnfall.Stage;

/// A scatter's instances on the GPU, rebuilt only when its object moves.
internal sealed class Planting(Scatter scatter) : IDisposable
{
    private readonly InstanceBuffer places = new();
    /// <summary>
    /// Null until the first Draw, which therefore always fills the buffer.
    /// </summary>
    private Matrix4x4? plantedAt;

    public void Draw(GpuShape shape)
    {
        var world = scatter.Object.World;
        if (plantedAt != world)
            Plant(world);
        shape.Draw(places, 0, places.Count);
    }

    public void Dispose() => places.Dispose();

    private void Plant(Matrix4x4 world)
    {
        plantedAt = world;
        places.Clear();
        foreach (var place in scatter.Places)
            places.Add(Instance.Of(scatter, place * world));
        places.Upload();
    }
}
