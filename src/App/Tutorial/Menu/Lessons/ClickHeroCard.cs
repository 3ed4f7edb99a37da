using System.Numerics;
using Cairnfall.App.Meta.Screens;
using Cairnfall.Sim;

namespace Cairnfall.App.Tutorial;

/// <summary>Base of the checkpoints that frame a card of the hero select screen. The previous checkpoint's tip ends with them.</summary>
public abstract class ClickHeroCard : ClickButton<HeroSelectCardButton>
{
    /// <summary>Keeps the hand off the hero's face, in canvas units.</summary>
    private static readonly Vector2 BelowFace = new(0, -130);

    protected ClickHeroCard() => AddHandOffset(BelowFace);

    protected abstract HeroId Hero { get; }

    public override void Terminate()
    {
        base.Terminate();
        tutorialHideTipSignal.Dispatch();
    }

    protected override HeroSelectCardButton? GetButtonView() => FindButton(card => card.HeroId == Hero);
}
