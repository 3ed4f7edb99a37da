using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

public sealed class NicknameLabel : HudElementView
{
    public required Label TextField { get; init; }

    public void SetNickname(string text) => TextField.Text = text;
}

/// Sets the hero's nickname once; it cannot change during a match.
public sealed class NicknameLabelMediator : HudElementMediator<NicknameLabel>
{
    private const float SecondsShownAlone = 5;

    private static readonly Color own = Color.Hex(0xFFE14D);

    /// Two humans may have the same name and the same hero, so the local one's name stands out. A player without another
    /// human needs no name over the own hero, and it soon fades.
    protected override void Initialize()
    {
        view.SetNickname(
            KelSimulation.Frame is { } frame && frame.TryGet<Hero>(EntityRef, out var hero) ? hero.Value.GetNickname(frame) : "");
        if (!EntityRef.IsLocalHeroEntity)
            return;
        if (KelSimulation.Game is { IsShared: true })
            view.TextField.Color = own;
        else
            view.TextField.TweenAlpha(0, 0.5f).Delay(SecondsShownAlone).OnDone(() => view.TextField.Enabled = false);
    }
}
