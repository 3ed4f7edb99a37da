using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Animates a shield enemy: it braces on a blocked hit and staggers on any other.</summary>
public sealed class ShieldNpcAnimationDataProvider : NPCAnimationDataProvider
{
    protected override void HandleHit(EventObjectDealDamage hit)
    {
        if (hit.details.reductedByModifer)
            (AnimationController as ShieldNpcAnimationController)?.ActivateDefence();
        else
            base.HandleHit(hit);
    }
}

/// <summary>Adds the word for a block to the damage number when the shield reduced the hit.</summary>
public sealed class ShieldHitpointsView : CharacterHitpointsView
{
    protected override void OnObjectDealDamage(EventObjectDealDamage hit)
    {
        base.OnObjectDealDamage(hit);
        if (hit.details.reductedByModifer)
            CreateHitpointsView().SetBlocked(isHero: false);
    }
}

/// <summary>Adds the knock on the shield to a hit that it reduced.</summary>
public sealed class ShieldNpcSFXController : NPCSFXController
{
    public static readonly SoundKey OnBlock = new();

    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        Listen<EventObjectDealDamage>(hit =>
        {
            if (hit.details.reductedByModifer)
                PlaySFX(OnBlock);
        });
    }
}
