using System.Numerics;
using Cairnfall.Engine;

namespace Cairnfall.App.Robot;

/// <summary>
/// Which things the robot knows of: those on the screen, and those that it saw there and that have not moved since. Without that
/// memory it would turn back whenever the way to a thing leads away from it, and forth again for ever.
/// </summary>
internal sealed class FieldOfView
{
    /// <summary>Half the size of the camera's view around the hero, in units.</summary>
    private static readonly Vector2 HalfScreen = new(13, 9);

    /// <summary>A thing is forgotten this many half screens away.</summary>
    private const float Memory = 2;

    /// <summary>The places of the things that were known at the last look, and of those that are at this one.</summary>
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
