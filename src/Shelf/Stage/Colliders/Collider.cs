using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Implemented by behaviours that want to know when a collider enters or leaves the trigger on their object.</summary>
public interface ITriggerListener
{
    void OnTriggerEnter(Collider other);
    void OnTriggerExit(Collider other) { }
}

/// <summary>A solid for rays and triggers among scene objects: an axis-aligned box or a sphere. It ignores rotation and scale.</summary>
public sealed class Collider : Behaviour
{
    private readonly List<Collider> touching = [];
    private readonly Vector3 halfSize;
    private readonly float radius;

    private Collider(Vector3 halfSize, float radius) => (this.halfSize, this.radius) = (halfSize, radius);

    /// <summary>From the object's position to the middle of the solid.</summary>
    public Vector3 Offset { get; set; }

    public Vector3 Center => Object.Position + Offset;

    public static Collider Box(Vector3 size) => new(size / 2, 0);
    public static Collider Sphere(float radius) => new(Vector3.Zero, radius);

    protected override void OnEnabled() => Colliders.All.Add(this);
    protected override void OnDisabled() => Colliders.All.Remove(this);

    /// <summary>A collider is a trigger when its object has a listener. One that is destroyed inside leaves without a report.</summary>
    protected override void OnUpdate()
    {
        if (Object.Get<ITriggerListener>() is not { } listener)
            return;
        touching.RemoveAll(static other => other.IsDestroyed);
        for (var i = 0; i < Colliders.All.Count && !IsDestroyed; i++)
        {
            if (Colliders.All[i] is { IsDestroyed: false } other && other.Object != Object)
                Report(listener, other);
        }
    }

    internal bool Touches(Vector3 center, Vector3 otherHalfSize, float otherRadius)
        => Vector3.Max(Vector3.Abs(center - Center) - halfSize - otherHalfSize, Vector3.Zero).Length() <= radius + otherRadius;

    /// <summary>The distance at which a ray enters the solid; null if it misses or starts inside. The direction has length 1.</summary>
    internal float? Entry(Vector3 origin, Vector3 direction)
    {
        var toCenter = Center - origin;
        if (radius > 0)
        {
            var along = Vector3.Dot(toCenter, direction);
            var depthSquared = radius * radius - (toCenter.LengthSquared() - along * along);
            return depthSquared >= 0 && along >= MathF.Sqrt(depthSquared) ? along - MathF.Sqrt(depthSquared) : null;
        }
        var (first, second) = ((toCenter - halfSize) / direction, (toCenter + halfSize) / direction);
        var (near, far) = (Vector3.Min(first, second), Vector3.Max(first, second));
        var entry = MathF.Max(near.X, MathF.Max(near.Y, near.Z));
        return entry >= 0 && entry <= MathF.Min(far.X, MathF.Min(far.Y, far.Z)) ? entry : null;
    }

    private void Report(ITriggerListener listener, Collider other)
    {
        if (!Touches(other.Center, other.halfSize, other.radius))
        {
            if (touching.Remove(other))
                listener.OnTriggerExit(other);
        }
        else if (!touching.Contains(other))
        {
            touching.Add(other);
            listener.OnTriggerEnter(other);
        }
    }
}
