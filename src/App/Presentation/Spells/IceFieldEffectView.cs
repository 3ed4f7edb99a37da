using Cairnfall.App.Match;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>The Frost Ring, for as long as it slows and bites.</summary>
public sealed class IceFieldEffectView : HeroSpellView<IceFieldEffect, IceFieldScroll>
{
    public required FrostField IceFieldParticles { get; init; }

    protected override void Begin(in SpellEffect effect, in IceFieldScroll scroll)
    {
        FillMarker(scroll.delay.ToStage());
        IceFieldParticles.Play(Radius, scroll.delay.ToStage(), scroll.damageOverTime.duration.ToStage());
    }
}
