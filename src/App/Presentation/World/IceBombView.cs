namespace Cairnfall.App.Presentation;

/// A lump of ice, the same from all sides, that shakes the ground.
public sealed class IceBombView : LobbedProjectileView
{
    private const float ImpactShake = 0.5f;

    protected override void HandleControlledDestruction()
    {
        base.HandleControlledDestruction();
        ShakeCamera(ImpactShake);
    }
}
