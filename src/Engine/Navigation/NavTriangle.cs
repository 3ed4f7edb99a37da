namespace Cairnfall.Engine;

// The parts of a navigation mesh. Numbers are indexes into the arrays of the same mesh.

public struct NavTriangle
{
    /// <summary>Its corners, counter-clockwise as seen on a map with x to the right and z up.</summary>
    public int A, B, C;
    public FixedVec3 Center;
    public FixedVec3 Normal;
    public NavPortal[] Portals;
    public int[] Links;
    public int[] Borders;

    /// <summary>Bits of the regions it belongs to.</summary>
    public long RegionMask;

    /// <summary>Always 1 in our meshes, so paths are simply the shortest.</summary>
    public Fixed Cost;
}

/// <summary>An edge shared by two triangles; left and right are as seen when leaving for the neighbour.</summary>
public readonly record struct NavPortal(int Left, int Right, int Neighbour);

public readonly record struct NavVertex(FixedVec3 Point, int[] Borders);

/// <summary>An edge of the mesh at an obstacle. The normal points back onto the mesh.</summary>
public readonly record struct NavBorder(FixedVec3 Start, FixedVec3 End, FixedVec3 Normal, long RegionMask, long OffMeshRegionMask);

/// <summary>A one-way link between two places of the mesh. Region mask 0 is open to all.</summary>
public readonly record struct NavLink(FixedVec3 Start, FixedVec3 End, int Triangle, Fixed CostOverride, long RegionMask, string Name)
{
    /// <summary>The cost override of a link that costs its length.</summary>
    public static readonly Fixed NoOverride = -1;

    public bool IsOpenTo(long mask) => RegionMask == 0 || (RegionMask & mask) != 0;
}

public static class NavRegions
{
    public const long All = -1;
}
