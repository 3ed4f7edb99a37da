using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Converts colours to the forms that shaders take.</summary>
internal static class Paint
{
    public static Vector4 AsVector(this Color color) => new(color.R, color.G, color.B, color.A);
    public static Vector3 Of(uint rgb) => new Vector3(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255) / 255;

    /// <summary>Four bytes, with red first in memory.</summary>
    public static uint Packed(this Color color) => Byte(color.R) | Byte(color.G) << 8 | Byte(color.B) << 16 | Byte(color.A) << 24;

    private static uint Byte(float share) => (uint)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
