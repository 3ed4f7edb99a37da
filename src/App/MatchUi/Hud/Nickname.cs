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
    protected override void Initialize() => view.SetNickname(
        KelSimulation.Frame is { } frame && frame.TryGet<Hero>(EntityRef, out var hero) ? hero.Value.GetNickname(frame) : "");
}
