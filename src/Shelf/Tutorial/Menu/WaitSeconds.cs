/*
 * Finishes the checkpoint by a timer, which Terminate stops so that a checkpoint ended early is
 * not finished later by the tween.
 */
using Cairnfall.App.Tutorial;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Locks the input for `time` seconds of unscaled time.</summary>
public sealed class WaitSeconds(int time) : MenuTutorialCPListener
{
    private Tween? tween;

    public override void Run()
    {
        base.Run();
        LockInput();
        tween = Show.Tweens.After(time, FinishCheckpoint, unscaled: true);
    }

    public override void Terminate()
    {
        base.Terminate();
        tween?.Kill();
    }
}
