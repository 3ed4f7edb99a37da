using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// Shows the controls from the moment the local hero exists, since before that its weapon and spell are unknown, until the match is
/// over.
/// </summary>
public sealed class ComeWithHero : Behaviour
{
    private const float FadePerSecond = 5;

    private CanvasGroup Group => field ??= Object.Add(new CanvasGroup { Alpha = 0 });

    private static bool IsWanted => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null && !KelSimulation.IsGameOver;

    protected override void OnUpdate() => Group.Alpha = Group.Alpha.Fade(IsWanted, FadePerSecond * Show.Clock.UnscaledDelta);
}
