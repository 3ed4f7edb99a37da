using System.Diagnostics.CodeAnalysis;

namespace Cairnfall.Sim;

/// Strikes everybody in a cone before it.
public interface IMeleeNpc
{
    [UnscopedRef] ref MeleeCone Cone { get; }
}

/// The blow of an enemy that strikes everybody before it: a fan of rays.
public struct MeleeCone
{
    /// In units.
    public Fixed range;

    /// Of the whole fan, in degrees.
    public Fixed angle;
    public int attackRaycastCount;

    /// Between two neighbours.
    public Fixed attackRaycastAngle;

    /// The first one tells how far the blow is.
    public ConeQueries indexes;
}
