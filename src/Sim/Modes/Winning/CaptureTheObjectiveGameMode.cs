namespace Cairnfall.Sim;

public struct CaptureTheObjectiveGameModeSingleton : ISingletonComponent
{
    /// Progress in the present area, 0 to 1.
    public Fixed captureCounter;

    // Progress per second with one point taken, with more, and with none.
    public Fixed captureRate;
    public Fixed captureDoubleRate;
    public Fixed captureReleaseRate;
    public FrameListPtr<EntityHandle> activeCapturePoints;
    public Timer captureRateTimer;

    /// -1 until one was completed.
    public int lastCompletedLockedAreaId;
}
