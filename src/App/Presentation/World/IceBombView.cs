namespace Cairnfall.App.Presentation;

/// <summary>The view of an ice bomb, which shakes the camera on impact.</summary>
public sealed class IceBombView : LobbedProjectileView
{
    private const float ImpactShake = 0.5f;

    /// <summary>The ice that stands up where it lands.</summary>
    public required GroundBurst Burst { get; init; }

    protected override void HandleControlledDestruction()
    {
        base.HandleControlledDestruction();
        Burst.Play(Radius);
        ShakeCamera(ImpactShake);
    }
}
