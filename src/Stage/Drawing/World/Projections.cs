using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// Projection matrices from camera space (x right, y up, z ahead) to clip space. This is the only place that converts the stage's
/// left-handed space for the graphics card.
/// </summary>
internal static class Projections
{
    /// <summary>`halfWidth` and `halfHeight` are half the size of the view at depth 1, or at every depth without perspective.</summary>
    public static Matrix4x4 Make(float halfWidth, float halfHeight, float near, float far, bool perspective)
    {
        var deep = far - near;
        return perspective
            ? new Matrix4x4(
                1 / halfWidth, 0, 0, 0,
                0, 1 / halfHeight, 0, 0,
                0, 0, (far + near) / deep, 1,
                0, 0, -2 * far * near / deep, 0)
            : new Matrix4x4(
                1 / halfWidth, 0, 0, 0,
                0, 1 / halfHeight, 0, 0,
                0, 0, 2 / deep, 0,
                0, 0, -(far + near) / deep, 1);
    }
}
