using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>
/// Turns the shapes that attacks test into the ground that marks cover. A shape hits a hero's body, but players judge by the
/// feet, so a mark is larger by the body's radius.
/// </summary>
public static class HurtReach
{
    /// <summary>The radius of a sphere that an attack tests, plus that of the local hero's body, in units.</summary>
    public static float Of(Fixed radius)
    {
        if (KelSimulation.Frame is { } frame && GameplayAPI.LocalPlayerModel?.HeroEntityRef is { } hero
            && frame.TryGet<SimCollider>(hero, out var body))
            radius += body.Value.Shape.Radius;
        return radius.ToStage();
    }

    /// <summary>How far an enemy gets along its way before something of the mask stops it.</summary>
    public static Fixed FreeWay(Frame frame, EntityHandle enemy, FixedVec3 way, Fixed farthest, int mask)
        => FreeWay(frame, frame.Get<SimTransform>(enemy).Position + FixedVec3.Up * Fixed.Half, way, farthest, mask);

    /// <summary>How far a blow or a shot gets from a place on the ground before a wall stops it, in units.</summary>
    public static float UpToWall(Frame frame, Vector3 from, Vector3 way, float farthest)
        => FreeWay(frame, Level(from) + FixedVec3.Up, Level(way), Fixed.FromStage(farthest), LayerUtils.GetMeleeObstaclesMask(frame))
            .ToStage();

    /// <summary>How far the way from a place in the air is free.</summary>
    public static Fixed FreeWay(Frame frame, FixedVec3 from, FixedVec3 way, Fixed farthest, int mask)
    {
        var length = farthest;
        foreach (ref readonly var hit in frame.Physics.Line(from, from + way * farthest, mask))
            length = Fixed.Min(length, FixedVec3.Distance(from, hit.Point));
        return length;
    }

    private static FixedVec3 Level(Vector3 vector) => new(Fixed.FromStage(vector.X), 0, Fixed.FromStage(vector.Z));
}
