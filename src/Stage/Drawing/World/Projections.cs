using System.Numerics;

namespace Cairnfall.Stage;

/// From camera space (x right, y up, z ahead) to the picture. This is where the stage's left-handed space
/// meets the graphics card; nobody else mirrors anything.
internal static class Projections
{
    /// Half width and height of what is seen at depth 1, or everywhere without perspective.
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
