using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// The last lesson is over; the save already says so.
public sealed class TutorialCompletedSignal : KelSignal;

/// Stops the running list of checkpoints and hides the overlays.
public sealed class StopCheckpointsExecutionSignal : KelSignal;

public sealed class CheckpointsExecutionStartedSignal : KelSignal;

/// Carries the checkpoint's index in its list.
public sealed class TutorialCheckpointStartedSignal : KelSignal<int>;

public sealed class AllCheckpointsCompletedSignal : KelSignal;

/// Carries the length of the measurement in seconds, or -1 for one that runs until it is stopped.
public sealed class StartCountingAverageFrameTimeSignal : KelSignal<float>
{
    public const float ManualStop = -1;

    public void DispatchWithTimerStop(float testTime) => Dispatch(testTime);
    public void DispatchWithManualStop() => Dispatch(ManualStop);
}

public sealed class StopCountingAverageFrameTimeSignal : KelSignal;
