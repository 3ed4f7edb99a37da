using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// <summary>The last lesson is over; the save already says so.</summary>
public sealed class TutorialCompletedSignal : KelSignal;

/// <summary>Stops the running list of checkpoints and hides the overlays.</summary>
public sealed class StopCheckpointsExecutionSignal : KelSignal;

public sealed class CheckpointsExecutionStartedSignal : KelSignal;

/// <summary>Carries the checkpoint's index in its list.</summary>
public sealed class TutorialCheckpointStartedSignal : KelSignal<int>;

public sealed class AllCheckpointsCompletedSignal : KelSignal;

/// <summary>Carries the length of the measurement in seconds, or -1 for one that runs until it is stopped.</summary>
public sealed class StartCountingAverageFrameTimeSignal : KelSignal<float>
{
    public const float ManualStop = -1;

    public void DispatchWithTimerStop(float testTime) => Dispatch(testTime);
    public void DispatchWithManualStop() => Dispatch(ManualStop);
}

public sealed class StopCountingAverageFrameTimeSignal : KelSignal;
