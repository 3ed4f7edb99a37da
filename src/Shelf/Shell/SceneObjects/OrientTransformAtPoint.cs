using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Looks at a point of the world each time it is switched on.</summary>
public sealed class OrientTransformAtPoint : Behaviour
{
    public Vector3 Point { get; init; }

    protected override void OnEnabled() => Object.Rotation = Angles.Look(Point - Object.Position);
}
