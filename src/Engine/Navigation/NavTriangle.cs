namespace Cairnfall.Engine;

// What a walkable mesh consists of. Numbers are indexes into the arrays of the same mesh.

public struct NavTriangle
{
    /// Its corners, counter-clockwise as seen on a map with x to the right and z up.
    public int A, B, C;
    public FixedVec3 Center;
    public FixedVec3 Normal;
    public NavPortal[] Portals;
    public int[] Links;
    public int[] Borders;

    /// Bits of the regions it belongs to.
    public long RegionMask;

    /// 1 for all ground that we have: ways are the shortest, whatever they lead over.
    public Fixed Cost;
}

/// A piece of edge that two triangles share, as seen by somebody who leaves the first for the neighbour.
public readonly record struct NavPortal(int Left, int Right, int Neighbour);

public readonly record struct NavVertex(FixedVec3 Point, int[] Borders);

/// Where the ground ends before something solid. The normal leads back onto the ground.
public readonly record struct NavBorder(FixedVec3 Start, FixedVec3 End, FixedVec3 Normal, long RegionMask, long OffMeshRegionMask);

/// Leads from one place of the ground to another, one way. Region 0 is open to everybody.
public readonly record struct NavLink(FixedVec3 Start, FixedVec3 End, int Triangle, Fixed CostOverride, long RegionMask, string Name)
{
    /// The cost override of a link that costs its length.
    public static readonly Fixed NoOverride = -1;

    public bool IsOpenTo(long mask) => RegionMask == 0 || (RegionMask & mask) != 0;
}

public static class NavRegions
{
    public const long All = -1;
}
