using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// What falls onto a place: a mark lies there from the beginning, and the body flies to it in an arc from whoever threw it.
public abstract class LobbedProjectileView : ProjectileView<BallisticProjectile>
{
    private float radius;

    /// What flies. The entity itself stands where it will fall.
    public required SceneObject Projectile { get; init; }
    public required ParticleSystem ImpactVFX { get; init; }
    public required CircleMarker Marker { get; init; }

    /// How steep the arc is: a quarter of it as many units, upside down, is half the height in the middle.
    public float Gravity { get; init; } = -20;

    protected override void Initialize(BallisticProjectile component)
    {
        ResetProjectile(component);
        radius = component.radius.ToStage();
        Marker.SetRadius(radius);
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

    /// As wide as it hurts.
    protected override void HandleControlledDestruction()
    {
        Projectile.Active = false;
        Marker.SetActive(false);
        ImpactVFX.Object.LocalScale = new Vector3(2 * radius);
        ImpactVFX.Play();
    }

    protected override void ResetProjectile(BallisticProjectile projectile)
    {
        Projectile.Active = true;
        ImpactVFX.Stop();
        ImpactVFX.Clear();
    }

    /// It leaves a unit above its source. Whoever is late falls on, through the ground.
    private Vector3 PlaceAt(float progress, Vector3 source)
        => Vector3.Lerp(source, Object.Position, Math.Clamp(progress, 0, 1))
            + new Vector3(0, 1 - progress + 0.5f * Gravity * progress * (progress - 1), 0);
}
