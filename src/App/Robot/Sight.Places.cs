using System.Numerics;

namespace Cairnfall.App.Robot;

// How the robot judges a place by what it sees.
internal sealed partial class Sight
{
    /// <summary>The hero's radius plus a safety margin.</summary>
    private const float Body = 0.7f;

    private const float PropRadius = 0.7f, TrapReach = 1.5f, TrapCost = 0.6f;

    /// <summary>Against a boss the robot stays within this many units of the room's middle, or it would be driven into a corner.</summary>
    private const float ArenaRadius = 7;

    /// <summary>False beyond a locked gate, where the navigation mesh goes on.</summary>
    public bool IsOnThisSide(Vector2 place) => place.Y > shutBehind + Body && place.Y < shutAhead - Body;

    /// <summary>Whether some threat covers the place and will hurt before the hero can walk out of it.</summary>
    public bool IsTooLateToWalk(Vector2 place)
    {
        const float speed = 4.5f;

        // In seconds. A sword's swing must end before the hero can leave.
        var margin = IsMelee ? 0.5f : 0.3f;
        return Threats.Exists(threat => threat.DepthAt(place) + Body > speed * MathF.Max(0, threat.TimeLeft - margin));
    }

    public bool IsTakenByProp(Vector2 place) => Props.Exists(prop => Vector2.Distance(place, prop) < PropRadius + Body);

    public bool IsThreatened(Vector2 place) => Threats.Exists(threat => threat.DepthAt(place) > -Body);

    /// <summary>A cost that grows with the depth inside threats and the nearness to enemies.</summary>
    public float DangerAt(Vector2 place)
    {
        const float fear = 10;
        var danger = 0f;
        foreach (var threat in Threats)
            danger += fear * MathF.Max(0, threat.DepthAt(place) + Body);
        foreach (var foe in Foes)
            danger += MathF.Max(0, Room - Vector2.Distance(place, foe));
        foreach (var prop in Props)
            danger += MathF.Max(0, PropRadius + Body - Vector2.Distance(place, prop));
        if (arena is { } middle && !IsMelee)
            danger += MathF.Max(0, Vector2.Distance(place, middle) - ArenaRadius) / 2;
        foreach (var trap in traps)
        {
            // Less than a step gains, so that the robot still crosses a trap when there is no way round.
            if (Vector2.Distance(place, trap) < TrapReach)
                return danger + TrapCost;
        }
        return danger;
    }
}
