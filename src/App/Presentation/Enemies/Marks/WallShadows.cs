using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Takes the ground behind walls and pillars out of the mark on its object, for a blow that walls stop.</summary>
public sealed class WallShadows : Behaviour
{
    /// <summary>How far a ray goes on into the wall, in units: colliders are rougher than the models that stand on them.</summary>
    private const float IntoWall = 0.15f;

    private readonly float[] reaches = new float[GroundMark.Rays];
    private Matrix4x4? measuredAt;

    protected override void OnEnabled() => measuredAt = null;

    protected override void OnLateUpdate()
    {
        if (measuredAt == Object.World || KelSimulation.Frame is not { } frame || Object.Get<GroundMark>() is not { } mark)
            return;
        measuredAt = Object.World;
        var isCut = false;
        // A free ray ends beyond the rim, so that the rim stays round.
        var farthest = mark.Radius + 1;
        for (var ray = 0; ray < reaches.Length; ray++)
        {
            var way = Vector3.Transform(Object.Forward, Angles.Euler(0, mark.AngleOfRay(ray), 0));
            reaches[ray] = HurtReach.UpToWall(frame, Object.Position, way, farthest) + IntoWall;
            isCut |= reaches[ray] < mark.Radius;
        }
        mark.Reaches = isCut ? reaches : null;
    }
}
