namespace Cairnfall.Stage;

/// Waits for async methods. They go on in the main thread, in the routines' step of a frame.
/// Start one without waiting for it: Open().Forget();
public sealed class Tasks(Clock clock)
{
    private readonly List<Pause> pauses = [];

    public Task NextFrame(CancellationToken token = default) => Delay(0, unscaled: true, token);

    /// Scaled waits stand while the time scale is 0. A cancelled wait ends the method silently.
    public Task Delay(int milliseconds, bool unscaled = false, CancellationToken token = default)
    {
        var due = (unscaled ? clock.Unscaled : clock.Now) + milliseconds / 1000.0 - Clock.Close;
        var pause = new Pause(due, unscaled, clock.FrameCount, token);
        pauses.Add(pause);
        return pause.End.Task;
    }

    internal void Step()
    {
        // What goes on may begin new pauses; they end in a later frame.
        for (int i = 0, count = pauses.Count; i < count; i++)
        {
            var pause = pauses[i];
            if (pause.Token.IsCancellationRequested)
                pause.End.SetCanceled(pause.Token);
            else if (clock.FrameCount > pause.Frame && (pause.Unscaled ? clock.Unscaled : clock.Now) >= pause.Due)
                pause.End.SetResult();
        }
        pauses.RemoveAll(static pause => pause.End.Task.IsCompleted);
    }

    private sealed record Pause(double Due, bool Unscaled, long Frame, CancellationToken Token)
    {
        public TaskCompletionSource End { get; } = new();
    }
}
