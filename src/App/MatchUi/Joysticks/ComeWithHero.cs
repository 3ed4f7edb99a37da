using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Shows the controls from the moment the local hero exists, since before that its weapon and spell are unknown, until the match is
/// over.
public sealed class ComeWithHero : Behaviour
{
    /// In seconds.
    private const float Duration = 0.2f;

    protected override void OnWake()
    {
        Object.Add<CanvasGroup>().Alpha = 0;
        SimRunner.Events.Subscribe<EventGameOver>(this, _ => Fade(0));
    }

    protected override void OnUpdate()
    {
        if (GameplayAPI.LocalPlayerModel?.HeroEntityRef is null)
            return;
        Fade(1);
        Enabled = false;
    }

    protected override void OnDestroyed() => SimRunner.Events.Unsubscribe(this);

    private void Fade(float alpha) => Object.Get<CanvasGroup>()!.TweenAlpha(alpha, Duration);
}
