using System.Numerics;
using System.Runtime.CompilerServices;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public readonly record struct RayHit(Collider Collider, Vector3 Point, float Distance);

/// <summary>Queries of the current show's enabled colliders, by their objects' layers. Every query tests every collider.</summary>
public static class Colliders
{
    private static readonly ConditionalWeakTable<Show, List<Collider>> byShow = [];

    internal static List<Collider> All => byShow.GetOrAdd(Show.Current, static _ => []);

    /// <summary>Every collider that the ray enters within its range, the nearest first.</summary>
    public static List<RayHit> Ray(Vector3 origin, Vector3 direction, float range, IReadOnlyCollection<string> layers)
    {
        direction = Vector3.Normalize(direction);
        return
        [
            .. from collider in On(layers)
               let distance = collider.Entry(origin, direction)
               where distance <= range
               orderby distance
               select new RayHit(collider, origin + direction * distance.Value, distance.Value),
        ];
    }

    public static IEnumerable<Collider> InSphere(Vector3 center, float radius, IReadOnlyCollection<string> layers)
        => On(layers).Where(collider => collider.Touches(center, Vector3.Zero, radius));

    private static IEnumerable<Collider> On(IReadOnlyCollection<string> layers)
        => All.Where(collider => !collider.IsDestroyed && layers.Contains(collider.Object.Layer));
}
