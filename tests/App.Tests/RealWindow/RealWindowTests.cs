using System.Runtime.CompilerServices;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Presentation;
using Cairnfall.App.Tests.Together;
using Cairnfall.App.Tutorial;

namespace Cairnfall.App.Tests.RealWindow;

/// <summary>
/// The real program in a real window, played with the display's own key and mouse events. The player sees only the log and the data
/// folder, so each move is repeated until its result shows there, however slow the machine is.
/// </summary>
[Collection<RealTime>]
public sealed class RealWindowTests
{
    [Fact]
    public void A_new_player_is_taught_to_walk_dash_attack_aim_and_cast_and_wins_the_first_match()
    {
        using var game = new RunningProgram(isNewPlayer: true);
        game.Start("--log");
        var desk = new Desk(game);

        game.Wait(Begins<MovementCPListener>);
        WalkUntil(game, Begins<DashCPListener>);
        game.Repeat(() => Desk.Hold(0.2, "space"), Begins<GoForwardAfterDashListener>);
        WalkUntil(game, Begins<ClickAttackEnemyCPListener>);
        WalkUntil(game, Begins<GoForwardAfterClickAttackListener>, () => Desk.HoldButton(2));
        WalkUntil(game, Begins<DragAttackEnemyCPListener>);
        WalkUntil(game, Begins<GoForwardAfterDragAttackListener>, Sweep);
        WalkUntil(game, Begins<SpellCPListener>);
        WalkUntil(game, Begins<GoForwardAfterSpellListener>, () => Desk.Hold(0.3, "k"));
        WalkUntil(game, Begins<FightWithLastEnemyListener>);
        WalkUntil(game, HasEnded, () => Desk.Hold(2, "j"));

        Assert.Contains("\"victory\":\"true\"", FindEvent(game, "GameEnd"), StringComparison.OrdinalIgnoreCase);
        AssertEndsWell(game);

        bool HasEnded() => FindEvent(game, "GameEnd") is not null;

        bool Begins<T>() => game.Output.Contains($"Checkpoint {typeof(T).Name} begins.");

        // An arrow hits only what stands within a few degrees of its aim.
        void Sweep()
        {
            foreach (var x in (float[])[0.28f, 0.36f, 0.44f, 0.5f, 0.56f, 0.64f, 0.72f])
            {
                desk.Point(x, 0.35f);
                Desk.HoldButton(0.7);
            }
        }
    }

    [Fact]
    public void The_menu_of_a_later_tier_is_heard_and_starts_a_match_by_mouse_and_takes_its_energy()
    {
        using var game = new RunningProgram(isNewPlayer: true);
        var soundCard = new SoundCard(game.Folder);
        game.Start("--log --tier 6", soundCard: soundCard);
        var desk = new Desk(game);
        game.Wait(() => soundCard.Left.Any(sample => sample != 0), "its music");
        game.Read("(All steps done!)");

        // Play lies in this corner of the main menu and of the map behind it.
        desk.Point(0.86f, 0.9f);
        for (var i = 0; i < 3; i++)
            desk.ComeAndGo();
        Assert.Null(FindEvent(game, "EnergySpent"));
        game.Repeat(() => Desk.HoldButton(0.2), () => FindEvent(game, "GameStart") is not null);

        AssertEndsWell(game);
        Assert.Equal(820, game.Save.Trophies);
        Assert.NotNull(FindEvent(game, "EnergySpent"));

        // A sample that is NaN fails, too.
        Assert.InRange(Loudness.Of(soundCard.Left), -27, -14);
    }

    /// <summary>Of keys without a meaning, such as the comma, the game hears only that they are pressed.</summary>
    [Fact]
    public void Who_has_pressed_a_comma_and_let_go_can_still_leave_the_match()
    {
        using var game = new RunningProgram(isNewPlayer: true);
        game.Start("--log --tier 6 --match practice");
        _ = new Desk(game);
        game.Read("(The loading overlay is gone)");
        Desk.Hold(0.1, "comma");

        // In a slowed game, the first pauses may be too short for the question to listen.
        for (var pause = 1.0; pause < 20 && !game.HasEnded; pause *= 1.5)
        {
            Desk.Hold(0.1, "Escape");
            Thread.Sleep(TimeSpan.FromSeconds(pause));
            Desk.Hold(0.1, "Left");
            Desk.Hold(0.1, "Return");
        }
        Assert.Equal(0, game.WaitForExitCode());
    }

    [Fact]
    public void A_minimised_game_is_silent_until_it_is_seen_again()
    {
        using var game = new RunningProgram(isNewPlayer: true);
        var soundCard = new SoundCard(game.Folder);
        game.Start("--log --tier 6", soundCard: soundCard);
        var desk = new Desk(game);
        game.Wait(IsHeard, "its music");
        desk.Minimize(true);
        game.Wait(() => !IsHeard(), "silence");
        desk.Minimize(false);
        game.Wait(IsHeard, "its music once more");
        AssertEndsWell(game);

        // Looks at the last hundredth of a second.
        bool IsHeard() => soundCard.Left.TakeLast(480).Any(sample => sample != 0);
    }

    /// <summary>A process that went on without its window would keep the data folder locked, and the next start would fail.</summary>
    [Fact]
    public void A_closed_game_ends_though_the_sound_card_no_longer_takes_anything()
    {
        using var game = new RunningProgram(isNewPlayer: true);
        game.Start("--log --tier 6", soundCard: new SoundCard(game.Folder) { IsDead = true });
        game.Read("(All steps done!)");
        AssertEndsWell(game);
    }

    private static void AssertEndsWell(RunningProgram game)
    {
        Assert.Equal(0, game.Close());
        Assert.DoesNotContain(game.Output.Split('\n'), line => line != "" && !line.StartsWith("Log: ") && !line.StartsWith("Warning: "));
    }

    private static string? FindEvent(RunningProgram game, string name)
    {
        var diary = Path.Combine(game.Folder, EventDiary.FileName);
        if (!File.Exists(diary))
            return null;
        using var lines = new StreamReader(new FileStream(diary, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return lines.ReadToEnd().Split('\n').FirstOrDefault(line => line.Contains($"\"event\":\"{name}\""));
    }

    /// <summary>
    /// Walks up the path, with an attack before each stretch. The hero slides along the hedges, now to the right, now to the left, and each
    /// stretch is half as long again as the last: so the hero reaches the next gap from any place, however slowly the game runs. The keys
    /// are released as soon as the condition holds, or the hero would run past the enemies of the next lesson.
    /// </summary>
    private static void WalkUntil(
        RunningProgram game, Func<bool> condition, Action? attack = null, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        var side = "d";
        var seconds = 0.3;
        game.Repeat(Move, condition, what);

        void Move()
        {
            attack?.Invoke();
            Desk.HoldUntil(condition, seconds, "w", side);
            side = side == "d" ? "a" : "d";
            seconds *= 1.5;
        }
    }
}
