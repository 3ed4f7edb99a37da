using System.Numerics;
using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// One vertex, in GPU layout.
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public Vector3 Normal;

    /// The direction in which outlines extrude. Unless a part sets it, it is the mean normal of all vertices at this position, so that
    /// outlines do not tear at hard edges.
    public Vector3 Soft;

    /// Red, green, blue; the fourth byte below 255 glows.
    public uint Color;

    /// Two bones and the weight of the second, of 255.
    public byte Bone, SecondBone, SecondWeight;

    /// 1 for a vertex without outline.
    public byte IsPainted;

    public Vector2 Picture;
}
