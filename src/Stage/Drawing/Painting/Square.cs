using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>One unit of level ground, from 0 to 1 in x and z.</summary>
internal static class Square
{
    public static readonly Shape Shape = new(
        [Corner(0, 0), Corner(1, 0), Corner(1, 1), Corner(0, 1)],
        [0, 2, 1, 0, 3, 2]);

    private static Vertex Corner(float x, float z)
        => new() { Position = new Vector3(x, 0, z), Normal = Vector3.UnitY, Soft = Vector3.UnitY, Color = uint.MaxValue };
}
