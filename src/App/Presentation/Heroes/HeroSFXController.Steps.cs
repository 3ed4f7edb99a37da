/*
 * Plays the local hero's footsteps: Initialize stores whether this hero is the local one, and
 * OnUpdate passes its visible speed to Steps.
 */
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

// Footsteps; only the local hero's are played.
public sealed partial class HeroSFXController
{
    private bool isLocalHero;

    public Footsteps Steps { get; init; } = new();
    public AudioClipData[] WalkClips { get; init; } = [];

    protected override void Initialize(Hero component)
    {
        base.Initialize(component);
        isLocalHero = EntityRef.IsLocalHeroEntity;
    }

    protected override void OnUpdate()
    {
        // No step is played without a frame or without a MovingObject for this entity.
        if (isLocalHero && IsInitialized && KelSimulation.Frame is { } frame && frame.TryGet<MovingObject>(EntityRef, out var movement))
            Steps.Walk(Object, WalkClips, movement.Value.standardMovement.visibleMovementSpeed.ToStage());
    }
}
