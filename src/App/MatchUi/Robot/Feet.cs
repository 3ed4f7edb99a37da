using System.Numerics;

namespace Cairnfall.App;

internal static class Feet
{
    private const int Ways = 16;
    private const float Stride = 1, DashLength = 5, Body = 0.5f;

    private static readonly Vector2[] ways = [.. Enumerable.Range(0, Ways).Select(way => new Vector2(MathF.Sin(way * MathF.Tau / Ways), MathF.Cos(way * MathF.Tau / Ways)))];

    public static (Vector2 Way, Vector2 Place) Choose(Sight sight, Map map, Wish wish)
    {
        var goal = map.Lead(sight.Here, wish.Place);
        var distance = goal == wish.Place ? wish.Distance : 0;
        var (best, chosen) = (Judge(sight, sight.Here, goal, distance), Vector2.Zero);
        var straight = goal == sight.Here ? Vector2.Zero : Vector2.Normalize(goal - sight.Here);
        foreach (var way in (Vector2[])[straight, .. ways])
        {
            var place = sight.Here + way * Stride;
            var worth = way == straight || map.IsGround(place) ? Judge(sight, place, goal, distance) : float.MinValue;
            if (worth > best)
                (best, chosen) = (worth, way);
        }
        return (chosen, sight.Here + chosen * Stride);
    }

    public static Vector2 ChooseDash(Sight sight, Map map) =>
        ways.Where(way => map.IsGround(sight.Here + way * DashLength)).DefaultIfEmpty(Vector2.UnitY).MaxBy(way => -Danger(sight, sight.Here + way * DashLength));

    public static bool IsThreatened(Sight sight, Vector2 place) => sight.Threats.Exists(threat => threat.DepthAt(place) > -Body);

    private static float Judge(Sight sight, Vector2 place, Vector2 goal, float distance) =>
        -MathF.Abs(Vector2.Distance(place, goal) - distance) - Danger(sight, place);

    private static float Danger(Sight sight, Vector2 place)
    {
        var danger = 0f;
        foreach (var threat in sight.Threats)
            danger += 10 * MathF.Max(0, threat.DepthAt(place) + Body + 0.3f);
        var room = sight.IsArcher ? 5 : 1.2f;
        foreach (var foe in sight.Foes)
            danger += MathF.Max(0, room - Vector2.Distance(place, foe));
        return danger;
    }
}
