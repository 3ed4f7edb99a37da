using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.Sim;

namespace Cairnfall.App.Tutorial;

/// <summary>Pauses the match until the dash button is released, then dashes forward.</summary>
public sealed class DashCPListener : AbstractTutorialCPListener
{
    /// <summary>Not null while this step holds the pause.</summary>
    private DashJoystickView? dashJoystickView;

    /// <summary>Only the release ends the step.</summary>
    protected override bool IsDone => false;

    public override void Run()
    {
        ShowTip(FirstTutorialGameTipId.DashCP);
        dashJoystickView = Find<DashJoystickView>("dashJoystickView");
        if (dashJoystickView is null)
            return;
        dashJoystickView.Reveal();
        tutorialHandClickShowSignal.Dispatch(dashJoystickView.JoystickRect);
        dashJoystickView.OnJoystickUp += OnJoystickUp;
        KelSimulation.PauseGame();
    }

    public override void Terminate()
    {
        tutorialHideHandSignal.Dispatch();
        tutorialHideTipSignal.Dispatch();
        if (dashJoystickView is null)
            return;
        dashJoystickView.OnJoystickUp -= OnJoystickUp;
        dashJoystickView = null;
        KelSimulation.UnpauseGame();
    }

    private void OnJoystickUp(Vector2 direction, bool isCancelled)
    {
        // Presses made during the pause would be played back now, this one as a second dash.
        GameplayAPI.InputModel?.GetInput().ClearSkillQueue();
        FinishCheckpoint();
        KelSimulation.SendCommand(new CallDashCommand());
    }
}
