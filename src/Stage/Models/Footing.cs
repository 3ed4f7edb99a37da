using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>A ball on a bone that a figure stands or rolls on. A pose that pushes it into the ground lifts the figure instead.</summary>
public sealed class Footing(int bone, Vector3 middle, float radius)
{
    /// <summary>How deep the ball is below the figure's feet, in the figure's units; negative above them.</summary>
    internal float Depth(ReadOnlySpan<Matrix4x4> places)
    {
        ref readonly var place = ref places[bone];
        var size = new Vector3(place.M11, place.M12, place.M13).Length();
        return radius * size - Vector3.Transform(middle, place).Y;
    }
}
