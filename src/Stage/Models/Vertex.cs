using System.Numerics;
using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// <summary>In GPU layout.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public Vector3 Normal;

    /// <summary>
    /// The direction in which outlines extrude. Unless a part sets it, it is the mean normal of all vertices at this position, so that
    /// outlines do not tear at hard edges.
    /// </summary>
    public Vector3 Soft;

    /// <summary>Red, green, blue; the fourth byte below 255 glows.</summary>
    public uint Color;

    /// <summary>Two bones and the weight of the second, of 255.</summary>
    public byte Bone, SecondBone, SecondWeight;

    /// <summary>1 for a vertex without outline.</summary>
    public byte IsPainted;

    public Vector2 Picture;
}
