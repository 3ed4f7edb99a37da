using Cairnfall.App.Match;
using Cairnfall.App.Save;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

public sealed class NicknameLabel : HudElementView
{
    public required Label TextField { get; init; }

    public void SetNickname(string text) => TextField.Text = text;
}

/// <summary>Sets the hero's nickname once, as it cannot change in a match. A default nickname gives way to the hero's own name.</summary>
public sealed class NicknameLabelMediator(AllHeroesViewCollection allHeroesViewCollection) : HudElementMediator<NicknameLabel>
{
    private const float SecondsShownAlone = 5;

    private static readonly Color own = Color.Hex(0xFFE14D);

    /// <summary>
    /// Two humans may have the same name and the same hero, so the local one's name stands out. A player without another
    /// human needs no name over the own hero, and it soon fades.
    /// </summary>
    protected override void Initialize()
    {
        view.SetNickname(KelSimulation.Frame is { } frame && frame.TryGet<Hero>(EntityRef, out var hero) ? NameOf(frame, hero.Value) : "");
        if (!EntityRef.IsLocalHeroEntity)
            return;
        if (KelSimulation.Game is { IsShared: true })
            view.TextField.Color = own;
        else
            view.TextField.TweenAlpha(0, 0.5f).Delay(SecondsShownAlone).OnDone(() => view.TextField.Enabled = false);
    }

    private string NameOf(Frame frame, in Hero hero)
    {
        var nickname = hero.GetNickname(frame);
        return nickname is NewPlayer.Nickname or BotSetup.Nickname or Nicknames.Unknown
            && allHeroesViewCollection.GetConfigById(hero.GetHeroId(frame)) is { } look ? look.HeroName : nickname;
    }
}
