namespace Cairnfall.Engine;

public enum ShapeKind { None, Sphere, Box, Cylinder }

/// <summary>
/// A volume at a point: a ball or a box around it, or an upright cylinder that stands on it.
/// The offset does not turn with the entity; boxes turn about the up axis only.
/// </summary>
public partial struct SimShape
{
    public ShapeKind Kind;
    public FixedVec3 Offset;

    /// <summary>The radius of a sphere or a cylinder.</summary>
    public Fixed Radius;

    /// <summary>The height of a cylinder, from its foot.</summary>
    public Fixed Height;

    /// <summary>Half the length of each side of a box.</summary>
    public FixedVec3 Extents;

    public static SimShape Sphere(Fixed radius, FixedVec3 offset = default) =>
        new() { Kind = ShapeKind.Sphere, Radius = radius, Offset = offset };

    public static SimShape Cylinder(Fixed radius, Fixed height, FixedVec3 offset = default) =>
        new() { Kind = ShapeKind.Cylinder, Radius = radius, Height = height, Offset = offset };

    public static SimShape Box(FixedVec3 extents, FixedVec3 offset = default) =>
        new() { Kind = ShapeKind.Box, Extents = extents, Offset = offset };

    /// <summary>From the entity's position to the middle of the shape.</summary>
    public readonly FixedVec3 Center => Kind == ShapeKind.Cylinder ? Offset + FixedVec3.Up * (Height / 2) : Offset;

    /// <summary>The radius of the upright cylinder around the shape.</summary>
    public readonly Fixed BoundingRadius => Kind == ShapeKind.Box ? Extents.XZ.Length : Radius;
}
