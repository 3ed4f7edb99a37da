/*
 * Drops confetti over the local hero when a game-over event reports a win. The handler reads the
 * hero's place from the current simulation frame and starts one particle system for each confetti
 * swarm there.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Rains confetti on the local hero when the match is won.</summary>
public sealed class GameOverEffectController : GameBehaviour
{
    private static readonly Vector3 overHead = new(0, 2, 0);

    protected override void GameReady()
    {
        base.GameReady();
        SimRunner.Events.Subscribe<EventGameOver>(this, HandleGameOver);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        SimRunner.Events.Unsubscribe(this);
    }

    private static void HandleGameOver(EventGameOver over)
    {
        // A loss, a missing local player or hero, no current frame, or a hero without a transform
        // each end the handler quietly.
        if (!over.isWin || GameplayAPI.LocalPlayerModel?.HeroEntityRef is not { } hero
            || KelSimulation.Frame is not { } frame || !frame.TryGet<SimTransform>(hero, out var place))
            return;
        var confetti = new SceneObject("Confetti") { Position = place.Value.Position.ToStage() + overHead };
        foreach (var swarm in Swarms.Confetti)
            new SceneObject("Swarm", confetti).Add(new ParticleSystem(swarm)).Play();
    }
}
