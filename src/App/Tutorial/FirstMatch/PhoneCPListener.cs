using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// <summary>The opening: hides every control but the stick and shows the card of devices until the hero moves or its time is up.</summary>
public sealed class PhoneCPListener : AbstractTutorialCPListener
{
    /// <summary>In seconds of game time.</summary>
    private const float TutorialPhoneShowingTime = 2.5f;

    [Inject] private readonly TutorialPhoneShowSignal tutorialPhoneShowSignal = null!;
    [Inject] private readonly TutorialPhoneHideSignal tutorialPhoneHideSignal = null!;
    [Inject] private readonly AsyncLoaderModel asyncLoaderModel = null!;

    private float secondsShown;

    protected override bool IsDone => secondsShown >= TutorialPhoneShowingTime || IsHeroMoving;

    public override void Run()
    {
        HideJoystick<WeaponJoystickView>();
        HideJoystick<DashJoystickView>();
        HideJoystick<SpellJoystickView>();
        HideJoystick<EmojiJoystickView>();
        Find<LevelProgressBarView>("levelProgressionBarView")?.Object.Active = false;
        tutorialPhoneShowSignal.Dispatch();
    }

    /// <summary>The match starts behind the loading picture; the card's time counts only once it can be seen.</summary>
    public override void Update()
    {
        if (!asyncLoaderModel.IsLoadingLocked)
            secondsShown += Show.Clock.Delta;
        base.Update();
    }

    public override void Terminate() => tutorialPhoneHideSignal.Dispatch();
}
