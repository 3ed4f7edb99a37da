using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Presentation;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

/// <summary>A match against the clock: the roll at its start, and the countdown.</summary>
public sealed class TimedPerkTests() : Arena(match: "boss", more: ["--world-perk", "TimedGameplay"])
{
    private static bool IsGonging => Sounding(Visit.Get<AudioConfig>().GongSound.Clip);
    private static bool IsTicking => Sounding(Visit.Get<AudioConfig>().CountdownSound.Clip);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_world_perk_is_rolled_after_the_goal_and_goes_by_itself_or_by_a_key(bool isPressed)
    {
        Until(() => Visit.TopWindow is GameStartWindow);
        Until(() => Visit.TopWindow is WorldPerkRandomizerWindow);
        Assert.Null(Show.Scenes.Find<GameStartWindow>());
        var shown = Show.Clock.Unscaled;
        var view = Visit.TopWindow!.Object.GetFirstBelow<PerkView>()!;
        Until(() => view.NameField!.Text == "Before Sunset");
        Assert.Same(view.Config, Assert.Single(Show.Scenes.Find<PerksPanelView>()!.Icons).Config);
        Until(() => Visit.TopWindow!.Focus.Shortcuts.Count > 0);
        if (isPressed)
            Show.Devices.Press(Key.Enter);
        Until(() => Visit.TopWindow is null);
        Assert.Equal(isPressed ? 1.8 : 5, Show.Clock.Unscaled - shown, 0.15);
    }

    [Fact]
    public void The_last_seconds_blink_and_tick_until_the_match_is_over()
    {
        Until(() => Show.Scenes.Find<PerkTimerView>() is { Object.Active: true, Text: "06:58" });
        var timer = Show.Scenes.Find<PerkTimerView>()!;
        Assert.False(timer.IsBlinking || IsTicking);
        InTick(() => Frame.GetSingleton<TimedGameplayPerkSingleton>().timeToCount = 13);
        Until(() => timer.Text == "00:04");
        Assert.True(timer.IsBlinking && IsTicking);

        // The countdown's sound lasts ten seconds. If the pause did not hold it, it would have ended by now.
        KelSimulation.PauseGame();
        Wait(12);
        Assert.False(IsTicking);
        KelSimulation.UnpauseGame();
        Until(() => timer.Text == "00:01");
        Assert.True(IsTicking);

        KelSimulation.SendCommand(new FinishGameCommand { isWin = true });
        Until(() => KelSimulation.IsGameOver);
        Assert.False(IsTicking);
    }

    [Fact]
    public void The_gong_strikes_once_for_its_minute_also_if_the_match_is_paused_there()
    {
        Until(() => Show.Scenes.Find<PerkTimerView>() is { Object.Active: true, Text: "06:54" });
        InTick(() => Frame.GetSingleton<TimedGameplayPerkSingleton>().timeToCount = 128);
        Until(() => IsGonging);
        KelSimulation.PauseGame();
        Until(() => !IsGonging);
        Wait(1);
        Assert.False(IsGonging);
        KelSimulation.UnpauseGame();
        Wait(0.5);
        Assert.False(IsGonging);
    }

    private static void Wait(double seconds)
    {
        var end = Show.Clock.Unscaled + seconds;
        Until(() => Show.Clock.Unscaled >= end);
    }

    private static bool Sounding(SoundClip? clip)
        => Show.Scenes.FindAll<SoundSource>().Any(source => source.Clip == clip && source.IsPlaying);
}
