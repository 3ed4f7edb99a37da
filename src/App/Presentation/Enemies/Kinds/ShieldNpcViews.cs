using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// Braces itself behind its door, and reels when somebody hits what is not behind it.
public sealed class ShieldNpcAnimationDataProvider : NPCAnimationDataProvider
{
    protected override void HandleHit(EventObjectDealDamage hit)
    {
        if (hit.details.reductedByModifer)
            AnimationController.ActivateDefence();
        else
            base.HandleHit(hit);
    }
}

/// Says beside the number that the door took the most of it.
public sealed class ShieldHitpointsView : CharacterHitpointsView
{
    protected override void OnObjectDealDamage(EventObjectDealDamage hit)
    {
        base.OnObjectDealDamage(hit);
        if (hit.details.reductedByModifer)
            Create().SetBlocked(isHero: false);
    }
}
