using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Robot;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Tutorial;

/// <summary>
/// Fixture: a player with a new save, who goes through the lessons with real devices. It fails at its end if an error was logged,
/// or if in any frame after the first tutorial the saves were locked without a lesson.
/// </summary>
internal sealed class Newcomer : IDisposable
{
    private readonly IDisk disk;
    private bool isReloading;

    /// <summary>`prepare` changes the save before the first start; without it the save is really new.</summary>
    public Newcomer(Hands hands = Hands.KeysAndMouse, Action<PlayerSaveModel>? prepare = null, IDisk? disk = null)
    {
        Hands = hands;
        this.disk = disk ??= new MemoryDisk();
        if (prepare is not null)
        {
            using var earlier = new Visit(disk);
            earlier.Wait(() => IsLoaded);
            prepare(Player);
            Show.Life.Quit();
            earlier.Wait(0.1);
        }
        Start();
    }

    public Visit Visit { get; private set; } = null!;

    /// <summary>May change at any time.</summary>
    public Hands Hands { get; set; }

    /// <summary>The names of the buttons that were clicked while a list of checkpoints ran.</summary>
    public List<string> Clicked { get; } = [];

    public static PlayerSaveModel Player => Visit.Get<PlayerSaveModel>();
    public static bool IsInLesson => Visit.Get<TutorialModel>().IsCheckpointManagerRunning;
    public static KelButton? Framed => Visit.Get<FocusModel>().Pinned;
    public static bool IsInMatch => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null && !KelSimulation.IsGameOver;

    private static bool IsLoaded => !SceneManagerHelper.IsSceneLoaded(SceneName.LoadingScene)
        && (SceneManagerHelper.IsSceneLoaded(SceneName.MainScene) || SceneManagerHelper.IsSceneLoaded(SceneName.GameplayScene_Forest));

    private static Prompts Prompts => new(Visit.Get<WindowModel>(), Visit.Get<FocusModel>(), Visit.Get<AsyncLoaderModel>());
    private static KelButton? Offered => Prompts.Offered;

    /// <summary>Ends the process without warning, a moment after the last press, and starts again.</summary>
    public void KillAndRestart(bool isImpatient = false)
    {
        Visit.Wait(2.5);
        Dispose();
        Start(isImpatient);
    }

    /// <summary>Does what the lessons ask until none runs.</summary>
    public void FollowLessons()
    {
        Visit.Wait(() => IsInLesson);
        for (var presses = 0; Follow(); presses++)
            Assert.True(presses < 60, $"The lesson does not end: {string.Join(", ", Clicked)}");
    }

    /// <summary>Presses what the lesson offers; false if it is over instead.</summary>
    public bool Follow()
    {
        WaitForOffer();
        if (IsInLesson)
            Press(Offered!);
        return IsInLesson;
    }

    public void WaitForOffer()
    {
        do
        {
            Visit.Wait(() => Offered is not null || !IsInLesson);
            Visit.Wait(0.5);
        }
        while (IsInLesson && Offered is null);
    }

    /// <summary>Keys and gamepad never move the focus here: the button must have it already.</summary>
    public void Press(KelButton button)
    {
        if (Hands == Hands.KeysAndMouse)
            Show.Devices.MousePosition = button.Rect.ScreenArea.Center;
        else
            Assert.Same(button, Visit.Get<FocusModel>().Focused);
        Tap(Hands switch { Hands.KeysAndMouse => Key.MouseLeft, Hands.Keys => Key.Enter, _ => Key.PadSouth });
        Visit.Wait(0.2);
    }

    /// <summary>Presses the button that the top window, or else the main menu, suggests.</summary>
    public void PressFirst()
    {
        Visit.Wait(() => Show.Pointers.Enabled);
        Visit.Wait(1);
        Press(Visit.TopWindow?.EnterButton ?? Show.Scenes.Find<ShowMapButton>()!);
    }

    /// <summary>Presses back until no window is open.</summary>
    public void GoHome()
    {
        while (Visit.TopWindow is not null)
        {
            Visit.Wait(() => Visit.Get<FocusModel>().Back is not null && Show.Pointers.Enabled);
            Visit.Wait(0.4);
            GoBack();
        }
    }

    /// <summary>Goes from wherever the game stands to the tutorial's end. `before` is called ahead of each press and won match.</summary>
    public void Finish(Action? before = null)
    {
        for (var actions = 0; Player.TutorialStep != TutorialStep.ThirdTutorialCompleted; actions++)
        {
            Assert.True(actions < 150, $"The tutorial does not end: {string.Join(", ", Clicked)}");
            WaitForTurn();
            before?.Invoke();
            if (WaitForTurn() is { } act)
                act();
        }
        Visit.Wait(0.2);
    }

    public void Tap(Key key)
    {
        Show.Devices.Press(key);
        Visit.Wait(0.05);
        Show.Devices.Release(key);
        Visit.Wait(0.05);
    }

    /// <summary>Ends the running or coming match after `orbs` orbs were picked up. Enemies that die at its end drop no others.</summary>
    public void EndMatch(bool isWin, int orbs = 0)
    {
        Visit.Wait(() => IsInMatch);
        Visit.Wait(1);
        var match = PerShow<ContextTree>.Current.Find<GameplayContext>()!.InjectionBinder;
        for (var orb = 1; orb <= orbs; orb++)
        {
            match.Get<DrawEquipmentDropSignal>().Dispatch(orb);
            match.Get<EquipmentOrbPickedUpSignal>().Dispatch(orb);
        }
        KelSimulation.Frame!.SetSingleton(default(DropEquipmentOrbSingleton));
        KelSimulation.SendCommand(new FinishGameCommand { isWin = isWin });
        Visit.Wait(() => KelSimulation.IsGameOver);
    }

    /// <summary>Presses the result's button and waits for the next scene.</summary>
    public void LeaveMatch()
    {
        var hasLeft = false;
        Visit.Get<QuittingGameCompletedSignal>().AddListener(_ => hasLeft = true);
        Visit.Wait(() => FocusSearch.Now.IsInSight(Show.Scenes.Find<BackToMenuButtonView>()));
        PressFirst();
        Visit.Wait(() => hasLeft);
    }

    public void Play(bool isWin, int orbs = 0)
    {
        EndMatch(isWin, orbs);
        LeaveMatch();
    }

    public void Dispose()
    {
        Visit.Dispose();
        Assert.Empty(Visit.Errors);
    }

    private void GoBack()
    {
        if (Hands == Hands.KeysAndMouse)
            Press(Visit.Get<FocusModel>().Back!);
        else
            Tap(Hands == Hands.Keys ? Key.Escape : Key.PadEast);
    }

    /// <summary>Waits until the game asks for an action, and still does after half a second. Null if the tutorial has ended.</summary>
    private Action? WaitForTurn()
    {
        for (var left = 60; Player.TutorialStep != TutorialStep.ThirdTutorialCompleted; left--)
        {
            Assert.True(left > 0, $"Stuck at {Player.TutorialStep} in {Pupil.Lesson} with {Visit.TopWindow}");
            var wasAsked = NextAction() is not null;
            Visit.Wait(0.5);
            if (wasAsked && NextAction() is { } act)
                return act;
        }
        return null;
    }

    /// <summary>Null while there is nothing to do but wait. One item is found in the third match, two more in the fourth.</summary>
    private Action? NextAction()
    {
        if (!IsLoaded || Prompts.IsBusy)
            return null;
        if (Visit.TopWindow is PopupWindow popup)
            return () => Press(popup.EnterButton!);
        if (IsInMatch)
            return () => EndMatch(isWin: true, orbs: int.Max(Player.CurrentStage - 1, 0));
        if (!SceneManagerHelper.IsSceneLoaded(SceneName.MainScene))
            return Show.Scenes.Find<BackToMenuButtonView>() is { } leave && FocusSearch.Now.IsInSight(leave) ? () => Press(leave) : null;
        if (Offered is { } offered)
            return () => Press(offered);
        if (IsInLesson && Pupil.Lesson is not MenuTutorialCPListener { HasLostItsButton: true })
            return null;
        if (Visit.TopWindow is null or MapScreen { IsRewardsOnly: false })
            return PressFirst;
        return Visit.Get<FocusModel>().Back is null ? null : GoBack;
    }

    /// <summary>After the first tutorial the saves are locked only while a list runs; a reload holds a lock of its own.</summary>
    private void CheckSaveLock()
    {
        if (IsLoaded && !isReloading && Player.TutorialStep >= TutorialStep.FirstTutorialCompleted && Player.IsSaveLocked && !IsInLesson)
            Visit.Errors.Add($"The saves are locked at {Player.TutorialStep} without a lesson.");
    }

    /// <summary>An impatient player presses a confirming key in every frame until a lesson runs.</summary>
    private void Start(bool isImpatient = false)
    {
        Visit = Visit.OfNewPlayer(disk);
        for (var frame = 0; isImpatient && frame < 1000 && !(IsLoaded && IsInLesson); frame++)
        {
            var key = frame % 2 == 0 ? Key.Enter : Key.Space;
            Show.Devices.Press(key);
            Visit.Wait(0.05);
            Show.Devices.Release(key);
        }
        Visit.Wait(() => IsLoaded);
        Show.Current.Layout += CheckSaveLock;
        Visit.Get<ReloadAppSignal>().AddListener(() => isReloading = true);
        Visit.Get<GameLoadingCompletedSignal>().AddListener(() => isReloading = false);
        Visit.Get<KelButtonClickedSignal>().AddListener(name =>
        {
            if (IsInLesson && name is not ("Proceed" or "Stay"))
                Clicked.Add(name);
        });
        Visit.Wait(0.2);
    }
}
