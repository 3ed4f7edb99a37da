using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>The mark on which the Warrior will land, and the landing.</summary>
public sealed class JumpEffectView : HeroSpellView<JumpEffect, JumpScroll>
{
    private const float Shake = 1;

    private static readonly Vector3 aboveGround = new(0, 0.05f, 0);

    private EntityHandle hero;

    public required GroundBurst ImpactParticles { get; init; }
    public required SpellAudioController Audio { get; init; }

    protected override void Begin(in SpellEffect effect, in JumpScroll scroll)
    {
        hero = effect.invoker;
        ImpactParticles.Object.Position = effect.targetPosition.ToStage() + aboveGround;
        FillMarker(scroll.duration.ToStage());
    }

    /// <summary>The leap of a hero who is beaten in the air ends without a landing.</summary>
    protected override void HandleControlledDestruction()
    {
        base.HandleControlledDestruction();
        if (KelSimulation.Frame?.Has<DeadObject>(hero) == true)
            return;
        ImpactParticles.Play(Radius);
        Audio.PlayExplosionClip();
        ShakeCamera(ImpactParticles.Object.Position, Shake);
    }
}
