using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The Arrow Rain. Each damage tick is announced ahead, so that a volley lands exactly when it hurts.</summary>
public sealed class RainOfArrowsEffectView : HeroSpellView<RainOfArrowsEffect, RainOfArrowsScroll>
{
    private const float Shake = 0.5f;

    /// <summary>In seconds.</summary>
    public const float ArrowsFallDuration = 0.2f;

    public required ArrowShower ExplosionParticles { get; init; }
    public required SpellAudioController Audio { get; init; }

    /// <summary>The mark fills once while the first volley is on its way.</summary>
    protected override void Begin(in SpellEffect effect, in RainOfArrowsScroll scroll)
        => FillMarker((scroll.delay + scroll.damageOverTime.ticksFrequency).ToStage() - ArrowsFallDuration);

    protected override void SubscribeSimulationListeners() => Listen<EventSpellDamageTick>(HandleDamageTick);

    protected override void ResetSpell(RainOfArrowsEffect spell, SpellScroll spellScroll) => ExplosionParticles.Clear();

    private void HandleDamageTick(EventSpellDamageTick tick)
    {
        Show.Tweens.Sequence(Object)
            .Interval(MathF.Max(0, tick.delay.ToStage() - ArrowsFallDuration)).Call(Fall)
            .Interval(ArrowsFallDuration).Call(Land);
    }

    private void Fall()
    {
        FillMarker(ArrowsFallDuration);
        ExplosionParticles.Play(Radius, ArrowsFallDuration);
    }

    private void Land()
    {
        Audio.PlayExplosionClip();
        ShakeCamera(Shake);
    }
}
