using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// <summary>After a restart no match has opened the map, so this checkpoint opens it with the trophies that are still owed.</summary>
public sealed class PlayTrophiesAnimation : MenuTutorialCPListener
{
    [Inject] private readonly WindowModel windowModel = null!;
    [Inject] private readonly ForceShowMapScreenTrophiesAnimSignal forceShowMapScreenTrophiesAnimSignal = null!;

    public override void Run()
    {
        LockInput();
        if (!windowModel.TryGetWindow<MapScreen>(out _))
        {
            LogWarning("MapScreen window not exist.");
            forceShowMapScreenTrophiesAnimSignal.Dispatch();
        }
        FinishCheckpoint();
    }
}

/// <summary>Locks the input until the trophies have reached their island. The map's scroll lock stays afterwards.</summary>
public sealed class WaitForTrophiesAnimEnd : MenuTutorialCPListener
{
    [Inject] private readonly TrophiesAnimationFinishedSignal trophiesAnimationFinishedSignal = null!;
    [Inject] private readonly WindowModel windowModel = null!;

    public override void Run()
    {
        base.Run();
        // Only the map that shows a match's rewards has an animation to wait for.
        if (!windowModel.TryGetWindow<MapScreen>(out var map) || !map!.IsRewardsOnly)
        {
            FinishCheckpoint();
            return;
        }
        LockInput();
        trophiesAnimationFinishedSignal.AddListener(FinishCheckpoint);
        map.LockScroll();
    }

    public override void Terminate()
    {
        base.Terminate();
        trophiesAnimationFinishedSignal.RemoveListener(FinishCheckpoint);
    }
}

/// <summary>Frames the map's first chest.</summary>
public sealed class ClickChest : ClickButton<ClaimChestButtonView>
{
    public override void Run()
    {
        base.Run();
        if (!windowModel.TryGetWindow<MapScreen>(out var map))
            return;
        map!.LockScroll();
        // The animation has moved on to the next island, and the player cannot scroll back.
        map.ScrollTo(SaveValidateBeforeOpenChest.ChestToOpen.ChestIndex, animate: true);
    }

    public override void Terminate()
    {
        base.Terminate();
        tutorialHideTipSignal.Dispatch();
    }

    protected override ClaimChestButtonView? GetButtonView()
        => FindButton(static button => button.ChestData?.SaveInfo == SaveValidateBeforeOpenChest.ChestToOpen);
}

/// <summary>Lets the chest open undisturbed, then points at Collect.</summary>
public sealed class WaitForCloseClaimRewardsWindow : WaitForHideWindow<OpenChestWithRewardsScreen>
{
    [Inject] private readonly TutorialHandClickShowSignal tutorialHandClickShowSignal = null!;
    [Inject] private readonly TutorialHideHandSignal tutorialHideHandSignal = null!;

    private bool send;

    public override void Update()
    {
        // The screen hands its focus from the skip button to the claim button after the last card.
        if (send || OpenedWindow?.EnterButton is not CloseRewardScreenButtonView claimButton)
            return;
        send = true;
        tutorialHandClickShowSignal.Dispatch(claimButton.Rect, upSide: false);
    }

    public override void Terminate()
    {
        base.Terminate();
        tutorialHideHandSignal.Dispatch();
    }
}

/// <summary>Frames the way out of the map: Continue after a match, else the back button. The hand points at a blinking caption.</summary>
public sealed class CloseMapScreen : ClickButton<KelButton>
{
    public override void Run()
    {
        if (windowModel.TryGetWindow<MapScreen>(out _))
            base.Run();
        else
            FinishCheckpoint();
    }

    protected override KelButton? GetButtonView() => windowModel.TryGetWindow<MapScreen>(out var map) ? map!.BackButton : null;

    protected override void ShowHand(KelButton button)
    {
        var blinking = button.Object.GetFirstBelow<BlinkingAnimation>()?.Object.Get<Rect>();
        tutorialHandClickShowSignal.Dispatch(blinking ?? button.Rect, upSide: false);
    }
}
