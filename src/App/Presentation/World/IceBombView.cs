namespace Cairnfall.App.Presentation;

/// The view of an ice bomb, which shakes the camera on impact.
public sealed class IceBombView : LobbedProjectileView
{
    private const float ImpactShake = 0.5f;

    protected override void HandleControlledDestruction()
    {
        base.HandleControlledDestruction();
        ShakeCamera(ImpactShake);
    }
}
