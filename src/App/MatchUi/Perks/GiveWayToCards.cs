using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Fades its object while a blessing is chosen, or it would look out from behind the arch and the cards.</summary>
public sealed class GiveWayToCards : KelView
{
    private const float FadePerSecond = 8;

    private CanvasGroup group = null!;

    /// <summary>The last choice; it exists until it has left the screen.</summary>
    public Window? Cards { get; set; }

    public bool IsGivingWay => Cards is { IsDestroyed: false };

    protected override void OnWake()
    {
        base.OnWake();
        group = Object.Add(new CanvasGroup());
    }

    protected override void OnUpdate()
        => group.Alpha = group.Alpha.Fade(!IsGivingWay, FadePerSecond * Show.Clock.UnscaledDelta);
}

public sealed class GiveWayToCardsMediator(WindowShownSignal windowShownSignal) : KelMediator<GiveWayToCards>
{
    public override void OnRegister() => windowShownSignal.AddListener(window =>
    {
        if (window is HeroPerkRandomizerWindow)
            view.Cards = window;
    }, this);
}
