using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class CameraVictory
{
    /// <summary>Like the other distances of CameraRig, for a field of view of 90 degrees.</summary>
    private const float WinDistance = 8;

    private const float WinnerSeconds = 0.2f, WinSeconds = 0.5f;

    /// <summary>Zooms in on the winner and stays there.</summary>
    public static void Win(this CameraRig rig, ICameraTarget winner)
    {
        rig.RegisterTarget(winner, WinnerSeconds);
        rig.Object.KillTweens(complete: true);
        rig.CameraTransform.TweenLocalMove(rig.CalculateCameraDistance(WinDistance), WinSeconds).Ease(Eases.InOutSine);
        rig.TweenFar(WinDistance / rig.Distance * rig.Camera.Far, WinSeconds).Ease(Eases.InOutSine);
        rig.Enabled = false;
        rig.Tell("Win", winner.Transform is not null);
    }
}
