using System.Numerics;
using Cairnfall.Engine;

namespace Cairnfall.App.Robot;

/// Which things the robot knows of: those on the screen, and those that it saw there and that have not moved since. Without that
/// memory it would turn back whenever the way to a thing leads away from it, and forth again for ever.
internal sealed class FieldOfView
{
    /// Half the size of the camera's view around the hero, in units.
    private static readonly Vector2 HalfScreen = new(13, 9);

    /// A thing is forgotten this many half screens away.
    private const float Memory = 2;

    /// The places of the things that were known at the last look, and of those that are at this one.
    private Dictionary<EntityHandle, Vector2> before = [], now = [];
    private Vector2 middle;

    public void MoveTo(Vector2 hero)
    {
        middle = hero;
        (before, now) = (now, before);
        now.Clear();
    }

    public bool Knows(EntityHandle thing, Vector2 place)
    {
        var reach = before.TryGetValue(thing, out var known) && known == place ? HalfScreen * Memory : HalfScreen;
        var isKnown = Vector2.LessThanAll(Vector2.Abs(place - middle), reach);
        if (isKnown)
            now[thing] = place;
        return isKnown;
    }
}
