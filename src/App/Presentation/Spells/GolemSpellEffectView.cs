using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>The ring of stones in which the golem appears. The golem has a view of its own.</summary>
public sealed class GolemSpellEffectView : HeroSpellView<GolemSpellEffect, GolemSpellScroll>
{
    private const float Shake = 0.5f;

    public required GroundBurst ExplosionParticles { get; init; }

    protected override void Begin(in SpellEffect effect, in GolemSpellScroll scroll)
    {
        Marker.SetActive(false);
        ExplosionParticles.Play(Radius);
        ShakeCamera(Shake);
    }

    protected override void ResetSpell(GolemSpellEffect spell, SpellScroll spellScroll) => ExplosionParticles.Clear();
}
