namespace Cairnfall.App.Presentation;

/// The view of an ice bomb, which shakes the camera on impact.
public sealed class IceBombView : LobbedProjectileView
{
    private const float ImpactShake = 0.5f;

    /// The ice that stands up where it lands.
    public required GroundBurst Burst { get; init; }

    protected override void HandleControlledDestruction()
    {
        base.HandleControlledDestruction();
        Burst.Play(Radius);
        ShakeCamera(ImpactShake);
    }
}
