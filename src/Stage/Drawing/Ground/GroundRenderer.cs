using System.Numerics;

namespace Cairnfall.Stage;

internal enum GroundOpening { Water, Sky }

/// <summary>
/// Draws a module's ground and its grass. The object stands in the middle of the near edge. The texture is painted on the worker
/// thread and appears some frames later; until then the ground has one colour.
/// </summary>
public sealed class GroundRenderer(GroundPlan plan) : Drawn
{
    public GroundPlan Plan => plan;

    /// <summary>Null until it is painted.</summary>
    internal GroundPicture? Picture { get; set; }

    public bool IsPainted => Picture is not null;

    /// <summary>Whether another module's ground touches the near edge. If not, the first row is continued.</summary>
    public bool IsJoinedNear => HasGroundAt(Object.Position.Z - 1);

    /// <summary>Whether another module's ground touches the far edge. If not, the last row is continued.</summary>
    public bool IsJoinedFar => HasGroundAt(Object.Position.Z + plan.Length + 1);

    /// <summary>Near left corner of the cells, in the world.</summary>
    internal Vector2 Corner => new(Object.Position.X - plan.Width / 2, Object.Position.Z);

    /// <summary>The static ground straight below a point, at most `length` units away.</summary>
    public static (Vector3 Point, string Layer)? Below(Vector3 point, float length)
        => At(point) is { } ground && ground.Object.Position.Y is var height && point.Y >= height && point.Y - height <= length
            ? (point with { Y = height }, ground.Object.Layer)
            : null;

    /// <summary>What lies open under a point: water, or sky above the clouds. Null on firm ground.</summary>
    internal static GroundOpening? OpeningAt(Vector3 point)
    {
        if (At(point) is not { } ground)
            return null;
        var (place, plan) = (new Vector2(point.X, point.Z) - ground.Corner, ground.Plan);
        if (plan.At((int)(place.X / plan.CellSize), (int)(place.Y / plan.CellSize)) != GroundKind.Water)
            return null;
        return plan.IsAloft ? GroundOpening.Sky : GroundOpening.Water;
    }

    protected internal override void OnWake()
        => Show.Worker.Make(() => GroundPicture.Paint(plan), picture => Picture = picture, Urgency.Ground);

    private static GroundRenderer? At(Vector3 point)
    {
        foreach (var ground in DrawList.Here.Grounds)
        {
            var place = new Vector2(point.X, point.Z) - ground.Corner;
            if (place.X >= 0 && place.Y >= 0 && place.X <= ground.Plan.Width && place.Y <= ground.Plan.Length)
                return ground;
        }
        return null;
    }

    private static bool HasGroundAt(float z)
    {
        foreach (var ground in DrawList.Here.Grounds)
        {
            if (ground.IsPainted && z > ground.Object.Position.Z && z < ground.Object.Position.Z + ground.Plan.Length)
                return true;
        }
        return false;
    }
}
