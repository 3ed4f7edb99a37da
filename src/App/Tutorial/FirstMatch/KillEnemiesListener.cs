using System.Numerics;
using Cairnfall.App.MatchUi;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// <summary>
/// Base of the lessons that end with a group of skeletons. `kills` counts from the start of the match. A lesson may replace the
/// weapon joystick's gesture handlers; they are put back when it ends.
/// </summary>
public abstract class KillEnemiesListener(FirstTutorialGameTipId tip, int kills) : AbstractTutorialCPListener
{
    private WeaponJoystickView? weapon;
    private TutorialInfoText? tutorialInfoText;
    private LessonSignsView? signs;
    private Action? cacheActionForClick, cacheActionForHold;
    private Action<Vector2, bool>? cacheActionForDrag;

    protected override bool IsDone => progress.Kills >= kills || FirstMatchProgress.IsPastAllSkeletons;

    public override void Run()
    {
        ShowTip(tip);
        tutorialInfoText = Find<TutorialInfoText>("tutorialInfoText");
        signs = Show.Scenes.Find<LessonSignsView>();
        weapon = Find<WeaponJoystickView>("attackJoystickView");
        if (weapon is null)
            return;
        cacheActionForClick = weapon.Gestures.OnJoystickClick;
        cacheActionForHold = weapon.Gestures.OnJoystickHold;
        cacheActionForDrag = weapon.Gestures.OnJoystickDrag;
        Teach(weapon);
    }

    public override void Terminate()
    {
        tutorialHideTipSignal.Dispatch();
        tutorialHideHandSignal.Dispatch();
        if (weapon is null)
            return;
        weapon.Gestures.OnJoystickClick = cacheActionForClick;
        weapon.Gestures.OnJoystickHold = cacheActionForHold;
        weapon.Gestures.OnJoystickDrag = cacheActionForDrag;
        weapon = null;
    }

    protected abstract void Teach(WeaponJoystickView weapon);

    /// <summary>Tells the player why a press did nothing, and makes the plate with the lesson's keys bounce.</summary>
    protected void Refuse(string text)
    {
        tutorialInfoText?.ShowText(text);
        signs?.Pop();
    }
}
