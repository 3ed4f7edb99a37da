using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Shows the controls from the moment the local hero exists, since before that its weapon and spell are unknown, until the match is
/// over. While a blessing is chosen, they would look out from behind the cards.
public sealed class ComeWithHero : KelView
{
    private const float FadePerSecond = 5;

    private CanvasGroup group = null!;

    public bool IsBehindCards { get; set; }

    private bool IsWanted => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null && !KelSimulation.IsGameOver && !IsBehindCards;

    protected override void OnWake()
    {
        base.OnWake();
        group = Object.Add(new CanvasGroup { Alpha = 0 });
    }

    protected override void OnUpdate()
    {
        var step = FadePerSecond * Show.Clock.UnscaledDelta;
        group.Alpha = Math.Clamp(group.Alpha + (IsWanted ? step : -step), 0, 1);
    }
}

public sealed class ComeWithHeroMediator(WindowShownSignal windowShownSignal, WindowHiddenSignal windowHiddenSignal)
    : KelMediator<ComeWithHero>
{
    public override void OnRegister()
    {
        windowShownSignal.AddListener(window => view.IsBehindCards |= window is HeroPerkRandomizerWindow, this);
        windowHiddenSignal.AddListener(window => view.IsBehindCards &= window is not HeroPerkRandomizerWindow, this);
    }
}
