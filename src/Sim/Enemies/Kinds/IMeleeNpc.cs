using System.Diagnostics.CodeAnalysis;

namespace Cairnfall.Sim;

/// The component of an enemy kind that strikes in a cone.
public interface IMeleeNpc
{
    [UnscopedRef] ref MeleeCone Cone { get; }
}

/// The cone of a melee enemy's blow, tested with a fan of rays.
public struct MeleeCone
{
    /// In units.
    public Fixed range;

    /// The angle of the whole fan, in degrees.
    public Fixed angle;
    public int attackRaycastCount;

    /// Degrees between two neighbouring rays.
    public Fixed attackRaycastAngle;

    /// One query per ray. The first also holds the state of the blow: scheduled, filed or read.
    public ConeQueries indexes;
}
