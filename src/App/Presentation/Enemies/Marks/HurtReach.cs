using Cairnfall.App.Match;
using Cairnfall.Engine;

namespace Cairnfall.App.Presentation;

/// Turns the shapes that attacks test into the ground that marks cover. A shape hits a hero's body, but players judge by the
/// feet, so a mark is larger by the body's radius.
public static class HurtReach
{
    /// How near to the middle of a sphere a hero's feet may be, in units.
    public static float Of(Fixed radius)
    {
        if (KelSimulation.Frame is { } frame && GameplayAPI.LocalPlayerModel?.HeroEntityRef is { } hero
            && frame.TryGet<SimCollider>(hero, out var body))
            radius += body.Value.Shape.Radius;
        return radius.ToStage();
    }

    /// How far an enemy gets along its way before something of the mask stops it.
    public static Fixed FreeWay(Frame frame, EntityHandle enemy, FixedVec3 way, Fixed farthest, int mask)
    {
        var from = frame.Get<SimTransform>(enemy).Position + FixedVec3.Up * Fixed.Half;
        var length = farthest;
        foreach (ref readonly var hit in frame.Physics.Line(from, from + way * farthest, mask))
            length = Fixed.Min(length, FixedVec3.Distance(from, hit.Point));
        return length;
    }
}
