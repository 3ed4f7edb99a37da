using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Base of the views of heroes' spells. It finds the spell's numbers on the hero's scroll and lays the ground mark.</summary>
public abstract class HeroSpellView<TEffect, TScroll> : SpellEffectView<TEffect>
    where TEffect : unmanaged, IComponent
    where TScroll : unmanaged, IComponent
{
    public required CircleMarker Marker { get; init; }

    /// <summary>The radius of the spell, in units.</summary>
    protected float Radius { get; private set; }

    protected sealed override void Initialize(TEffect component)
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<SpellEffect>(EntityRef, out var effect)
            || !frame.TryGet<TScroll>(effect.Value.scrollRef, out var own)
            || !frame.TryGet<SpellScroll>(effect.Value.scrollRef, out var scroll))
            return;
        Radius = scroll.Value.GetRadius(frame).ToStage();
        Marker.SetRadius(Radius);
        Marker.SetPosition(effect.Value.targetPosition.ToStage());
        Begin(effect.Value, own.Value);
    }

    protected abstract void Begin(in SpellEffect effect, in TScroll scroll);

    protected override void HandleControlledDestruction() => Marker.SetActive(false);

    protected override void ResetSpell(TEffect spell, SpellScroll spellScroll) => Initialize(spell);

    /// <summary>Fills the mark evenly, from empty.</summary>
    protected void FillMarker(float seconds)
    {
        Show.Tweens.Kill(Marker);
        Marker.Fill = 0;
        Show.Tweens.Value(Marker, () => Marker.Fill, fill => Marker.Fill = fill, 1, seconds).Ease(Eases.Linear);
    }
}
