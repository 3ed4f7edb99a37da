/*
 * Plays one evening of a Career and returns the player's Standing. The constructor prepares the
 * show and loads the first scene; Play waits for the robot, then runs frames until the career has
 * counted enough matches. Meanwhile HandleResult reports each match to the career, and
 * GiveUpIfOwed, called after each frame, ends a match that the player must not win. Dispose has to
 * follow, as it also clears subscriptions that are static.
 */
using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Robot;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Bench;

/// <summary>One run of the whole application without a window, from the boot to the quit. Its calendar runs with its frames.</summary>
internal sealed class Evening : IDisposable
{
    /// <summary>In seconds: three ticks of a match, in which the robot decides once.</summary>
    private const double FrameTime = 0.1;

    /// <summary>In seconds. A match is given up after GivingUpTime; without an ended match for LongestWait, the game is stuck.</summary>
    private const double GivingUpTime = 90, LongestWait = 3600;

    private readonly Career career;
    private readonly Show show;
    /// <summary>
    /// Null until Play has found the robot. RunUntil can time out before that, so Whereabouts
    /// checks for it.
    /// </summary>
    private InjectionBinder game = null!;
    /// <summary>
    /// On the show's clock. It starts at zero, so the boot is under the same limit as a match.
    /// </summary>
    private double lastResultAt;
    private bool isGivenUp;

    /// <summary>
    /// Seed, calendar and log listeners are set before the first scene loads, so the boot already
    /// runs with them.
    /// </summary>
    public Evening(Career career, string folder, DateTime start, int seed)
    {
        this.career = career;
        show = new Show(folder);
        Show.Chance.Restart(seed);
        Show.Device.Calendar = () => start.AddSeconds(Show.Clock.Real);
        AppLog.OnNewLog += (text, _, type) => Note(text, type is LogType.Error or LogType.Exception);
        Show.Log.Noticed += notice => Note(notice.Text, notice.Kind is NoticeKind.Error or NoticeKind.Exception);
        AppScenes.Register(StartOptions.Read("--robot", "--data", folder));
        SceneManagerHelper.Load(SceneName.GDPRScene, SceneLoadMode.Single);
    }

    /// <summary>The tutorial's matches cost no energy and come on top of the day's.</summary>
    private bool IsMatchCounted => game.Get<Game>().Stage >= game.Get<TrophiesModel>().GetTutorialTrophiesTierConfigList().Count;

    public Standing Play(int matches)
    {
        var goal = career.Played + matches;
        RunUntil(static () => Show.Scenes.Find<CoreContextView>()?.Context?.InjectionBinder.Find<WholeGameRobot>() is not null);
        game = Show.Scenes.Find<CoreContextView>()!.Context!.InjectionBinder;
        game.Get<GameOverSignal>().AddListener(HandleResult);
        var robot = game.Get<WholeGameRobot>();
        show.AfterFrame += GiveUpIfOwed;
        // Tutorial matches leave Played alone, so they extend the evening without using up the
        // goal.
        RunUntil(() => career.Played == goal);
        // The robot must be idle before the standing is read, or its last chores could be missing
        // from it.
        robot.WantsToPlay = false;
        RunUntil(() => robot.IsIdle);
        // PlayDay reads the news from Met once Play returns, so belongings have to be added before
        // that.
        Standing.MeetBelongings(game, career);
        return Standing.Of(game);
    }

    /// <summary>Closes the window as a player would. Subscriptions to the match are per thread, and would outlive the show.</summary>
    public void Dispose()
    {
        SimRunner.Default?.Shutdown();
        Show.Life.Quit();
        show.Frame(FrameTime);
        // Each subscriber now counts as gone, so the two calls below drop them all.
        SimRunner.Events.IsGone = SimRunner.Callbacks.IsGone = static _ => true;
        SimRunner.Events.UnsubscribeGone();
        SimRunner.Callbacks.UnsubscribeGone();
        show.Dispose();
    }

    private void RunUntil(Func<bool> isDone)
    {
        while (!isDone())
        {
            show.Frame(FrameTime);
            if (Show.Clock.Real > lastResultAt + LongestWait)
                throw new TimeoutException($"Stuck in {Whereabouts()} after {career.Played} matches.\n{string.Join('\n', career.Errors)}");
        }
    }

    private void GiveUpIfOwed()
    {
        // The flag lasts until the match no longer exists. Until then it stops a second command
        // and tells HandleResult that the match was given up.
        isGivenUp &= KelSimulation.GameExist;
        if (isGivenUp || KelSimulation.SimulationTime < GivingUpTime || KelSimulation.Frame!.IsGameEnded)
            return;
        // With 7 wins in 9 matches, an eighth win would exceed 0.7 * 10 = 7, so a loss is owed;
        // with 6 wins it is not.
        isGivenUp = IsMatchCounted && career.OwesLoss && KelSimulation.GameMode != GameModeId.InfiniteRoguelikeMode;
        if (isGivenUp)
            KelSimulation.SendCommand(new FinishGameCommand { isWin = false });
    }

    private void HandleResult(GameOverData result)
    {
        var frame = KelSimulation.VerifiedFrame!;
        // Taken before the first Meet, so that a longer list at the end means news. Tutorial
        // matches fill the list too, so what they showed is not news later.
        var known = career.Met.Count;
        career.Meet($"{result.GameMode}");
        foreach (var kills in frame.JexResolveDictionary(frame.Global.gameplayData.npcKilledCounters))
            career.Meet($"{kills.Key}");
        frame.TryGetGlobalMapModuleIndex(frame.Global.heroPositionsCache[0], out var reached);
        // Modules that the hero never reached don't count: at index 2, the first three do.
        foreach (var module in frame.RuntimeConfig.proceduralMap.modules.Take(reached + 1))
            career.MeetPlace($"{module.moduleName}");
        if (IsMatchCounted)
            career.Count(result, isGivenUp, hasNews: career.Met.Count > known);
        lastResultAt = Show.Clock.Real;
    }

    private string Whereabouts() => KelSimulation.Frame is { } frame
        ? $"{KelSimulation.GameMode} of seed {frame.RuntimeConfig.Seed}, window from module {frame.Global.DynamicMapData.from} "
            + $"of {string.Join(", ", game.Get<Game>().MapRecipe!)}"
        : $"{game?.Get<WindowModel>().GetTop()?.GetType().Name ?? "the menu"} at {game?.Get<PlayerSaveModel>().TutorialStep}";

    /// <summary>
    /// Other lines are dropped. Errors go to the career, which outlives this evening.
    /// </summary>
    private void Note(string line, bool isError)
    {
        if (isError)
            career.Errors.Add($"{Show.Device.Now:MM-dd HH:mm:ss} {line}");
    }
}
