using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Shows the controls only once the local hero exists; before that its weapon and spell are unknown.
public sealed class ComeWithHero : Behaviour
{
    /// In seconds.
    private const float Duration = 0.2f;

    protected override void OnWake() => Object.Add<CanvasGroup>().Alpha = 0;

    protected override void OnUpdate()
    {
        if (GameplayAPI.LocalPlayerModel?.HeroEntityRef is null)
            return;
        Object.Get<CanvasGroup>()!.TweenAlpha(1, Duration);
        Enabled = false;
    }
}
