/*
 * Holds one corner as 13 floats in the order in which InkBuffer describes them to the graphics
 * card, so a changed field needs changed offsets there.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// <summary>A vertex of 2D drawing. Ink holds shader parameters; see InkShader.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct InkVertex
{
    public Vector3 Position;
    public Vector2 Uv;
    public Vector4 Color;
    public Vector4 Ink;

    /// <summary>
    /// Ink is copied, not blended, because it is the same at all corners of a shape.
    /// </summary>
    public static InkVertex Lerp(in InkVertex from, in InkVertex to, float share) => new()
    {
        Position = Vector3.Lerp(from.Position, to.Position, share),
        Uv = Vector2.Lerp(from.Uv, to.Uv, share),
        Color = Vector4.Lerp(from.Color, to.Color, share),
        Ink = from.Ink,
    };
}
