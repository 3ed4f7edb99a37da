namespace Cairnfall.Stage;

/// Waits for async methods. They go on in the main thread, in the routines' step of a frame.
/// Start one without waiting for it: Open().Forget();
public sealed class Tasks
{
    public Task NextFrame(CancellationToken token = default) => throw new NotImplementedException();

    /// Scaled waits stand while the time scale is 0. A cancelled wait ends the method silently.
    public Task Delay(int milliseconds, bool unscaled = false, CancellationToken token = default) => throw new NotImplementedException();
}

public static class Forgetting
{
    /// A failure becomes one line in the log and never reaches the starter.
    public static void Forget(this Task task) => throw new NotImplementedException();
}
