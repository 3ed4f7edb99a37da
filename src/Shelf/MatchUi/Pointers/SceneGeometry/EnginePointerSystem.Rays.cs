using System.Numerics;

namespace Cairnfall.Shelf;

public static partial class EnginePointerSystem
{
    public const float RAY_PER_UNIT = 5, RAY_PER_DEGREE = 1, WIDTH_EPSILON = 0;

    /// <summary>The ray that looks for something under the far end of a safe pointer: where it starts, and its length.</summary>
    private const float ProbeHeight = 3, ProbeLength = 5;

    /// <summary>Empty when nothing is hit.</summary>
    public static List<RayHit> AddRaycastQuery(Vector3 position, Vector3 direction, float range, string[] layers, bool firstHitOnly = false)
    {
        var hits = Colliders.Ray(position, direction, range, layers);
        return firstHitOnly ? [.. hits.Take(1)] : hits;
    }

    public static RayHit GetNearestHit(Vector3 position, IEnumerable<RayHit> hits)
        => hits.MinBy(hit => Vector3.DistanceSquared(hit.Point, position));

    /// <summary>The first hit's point, or the end of the ray.</summary>
    public static Vector3 CastRayFromPosition(string[] layers, Vector3 position, Vector3 direction, float range)
        => AddRaycastQuery(position, direction, range, layers) is [var first, ..]
            ? first.Point
            : position + Vector3.Normalize(direction) * range;

    /// <summary>Where the rays of a fan end, from left to right.</summary>
    public static Vector3[] AddConePointerQuery(Vector3 position, Vector3 direction, float range, float angle, string[] layers)
    {
        var count = (int)MathF.Ceiling(angle * RAY_PER_DEGREE);
        return [.. Enumerable.Range(0, count).Select(i => CastRayFromPosition(layers, position, Turn(direction, i - count / 2), range))];
    }

    public static Vector3[] TryAddAngularPointerQuery(Vector3 position, Vector3 direction, float range, float angle, string[] layers)
        => AddConePointerQuery(position, direction, range, angle, layers);

    /// <summary>Where the parallel rays of a strip end. A strip without width answers only a hit.</summary>
    public static Vector3[] AddSquarePointerQuery(Vector3 position, Vector3 direction, float range, float width, string[] layers)
    {
        if (width <= WIDTH_EPSILON)
            return [.. AddRaycastQuery(position, direction, range, layers, firstHitOnly: true).Select(hit => hit.Point)];
        var count = (int)MathF.Ceiling(MathF.Max(width * RAY_PER_UNIT, 1));
        var across = Vector3.Normalize(Turn(direction, 90)) * width;
        var starts = Enumerable.Range(0, count + 1).Select(i => position + across * ((float)i / count - 0.5f));
        return [.. starts.Select(start => CastRayFromPosition(layers, start, direction, range))];
    }

    /// <summary>How far a strip reaches before any part of it is blocked.</summary>
    public static float TryAddDirectionalPointerQuery(Vector3 position, Vector3 direction, float range, float width, string[] layers)
        => GetNearestPoint(position, AddSquarePointerQuery(position, direction, range, width, layers), range);

    /// <summary>The distance to the nearest point, at most the range.</summary>
    public static float GetNearestPoint(Vector3 position, IEnumerable<Vector3> points, float range)
        => points.Select(point => Vector3.Distance(position, point)).Append(range).Min();

    /// <summary>The aimed point, or the nearer face of the obstacle that it lies in.</summary>
    public static Vector3 TryAddSafePointerQuery(
        string[] layers, Vector3 source, Vector3 pointerTarget, Vector3 direction, float joystickMagnitude, float range)
    {
        var ahead = Vector3.Normalize(direction);
        var far = source + ahead * range;
        var forward = AddRaycastQuery(source, ahead, joystickMagnitude * range, layers);
        if (forward.Count == 0)
            return pointerTarget;
        var backward = AddRaycastQuery(far, -ahead, range, layers);
        if (backward.Count == 0 || AddRaycastQuery(far + ProbeHeight * Vector3.UnitY, -Vector3.UnitY, ProbeLength, layers).Count > 0)
            return GetNearestHit(source, forward).Point;
        var result = source + ahead * joystickMagnitude * range;
        var exit = GetNearestHit(pointerTarget, backward).Point;
        foreach (var entry in forward.Select(hit => hit.Point))
        {
            var depth = Vector3.Distance(entry, pointerTarget);
            if (Vector3.Distance(exit, entry) >= depth)
                result = depth > Vector3.Distance(exit, pointerTarget) ? exit : entry;
        }
        return result;
    }
}
