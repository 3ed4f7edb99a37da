using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Base of lobbed projectiles' views: a marker lies on the target from the start, and the body flies there in an arc.</summary>
public abstract class LobbedProjectileView : ProjectileView<BallisticProjectile>
{
    /// <summary>The radius of the strike, in units.</summary>
    protected float Radius { get; private set; }

    /// <summary>The flying body. The entity itself stands at the point of impact.</summary>
    public required SceneObject Projectile { get; init; }
    public required ParticleSystem ImpactVFX { get; init; }
    public required CircleMarker Marker { get; init; }

    /// <summary>Shapes the arc: its middle lies -Gravity / 8 units above the straight line.</summary>
    public float Gravity { get; init; } = -20;

    protected override void Initialize(BallisticProjectile component)
    {
        ResetProjectile(component);
        Radius = component.radius.ToStage();
        Marker.SetRadius(Radius);
        Marker.SetPosition(Object.Position);
    }

    protected override void ProjectileUpdate(Frame frame, BallisticProjectile projectile)
    {
        var progress = projectile.fallDurationTimer.GetProgress(frame).ToStage();
        var source = frame.Get<ProjectileComponent>(EntityRef).sourcePosition.ToStage();
        Marker.Fill = progress;
        Fly(PlaceAt(progress, source));
    }

    protected virtual void Fly(Vector3 to) => Projectile.Position = to;

    /// <summary>The impact effect is scaled to the damage radius.</summary>
    protected override void HandleControlledDestruction()
    {
        Projectile.Active = false;
        Marker.SetActive(false);
        ImpactVFX.Object.LocalScale = new Vector3(2 * Radius);
        ImpactVFX.Play();
    }

    protected override void ResetProjectile(BallisticProjectile projectile)
    {
        Projectile.Active = true;
        ImpactVFX.Stop();
        ImpactVFX.Clear();
    }

    /// <summary>The arc starts one unit above the source. Past progress 1 it continues down through the ground.</summary>
    private Vector3 PlaceAt(float progress, Vector3 source)
        => Vector3.Lerp(source, Object.Position, Math.Clamp(progress, 0, 1))
            + new Vector3(0, 1 - progress + 0.5f * Gravity * progress * (progress - 1), 0);
}
