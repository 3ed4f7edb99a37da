using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>The cards rise one after the other. At the end the taken card flies to the blessings, and all else is gone at once.</summary>
internal sealed class PerkWindowAnimation(CanvasGroup scenery, Rect cards) : WindowAnimation
{
    /// <summary>In seconds.</summary>
    private const float FadeSeconds = 0.1f, RiseSeconds = 0.35f, Between = 0.08f, PopSeconds = 0.1f, FlySeconds = 0.32f;

    /// <summary>The cards that were not taken are gone before the fight behind them is bright again.</summary>
    private const float ShrinkSeconds = 0.08f;

    /// <summary>
    /// Canvas units: how far below its place a card starts (out of sight also at 4:3), and where the first blessing lies from
    /// the upper left corner.
    /// </summary>
    private const float Below = 860, Corner = 56;

    /// <summary>Null when no card was taken.</summary>
    public Rect? Taken { get; set; }

    public override float Show()
    {
        scenery.Alpha = 0;
        scenery.TweenAlpha(1, FadeSeconds).Unscaled();
        var delay = 0f;
        foreach (var card in cards.Object.Children.Select(card => card.Get<Rect>()!))
        {
            var place = card.AnchoredPosition;
            card.AnchoredPosition = place - Vector2.UnitY * Below;
            card.TweenAnchored(place, RiseSeconds).Ease(Eases.OutBackBy(1.1f)).Delay(delay).Unscaled();
            delay += Between;
        }
        return RiseSeconds + delay;
    }

    public override float Hide()
    {
        scenery.TweenAlpha(0, FadeSeconds).Unscaled();
        foreach (var card in cards.Object.Children.Where(card => card != Taken?.Object))
        {
            card.KillTweens();
            card.TweenScale(0, ShrinkSeconds).Ease(Eases.InCubic).Unscaled();
        }
        if (Taken is not { } taken)
            return FadeSeconds;
        var corner = (cards.Size / 2 - new Vector2(Corner)) * new Vector2(-1, 1);
        taken.Object.KillTweens();
        Stage.Show.Tweens.Sequence(taken).Unscaled()
            .Append(taken.Object.TweenScale(1.16f, PopSeconds).Ease(Eases.OutBack))
            .Append(taken.Object.TweenScale(0.12f, FlySeconds).Ease(Eases.OutQuad))
            .Join(taken.TweenAnchored(corner, FlySeconds).Ease(Eases.InQuad));
        return PopSeconds + FlySeconds;
    }
}
