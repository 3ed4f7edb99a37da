namespace Cairnfall.Stage;

/// <summary>
/// Delays for async methods, which resume on the main thread in the routines' step of a frame. Start one without await: Open().Forget();
/// </summary>
public sealed class Tasks(Clock clock)
{
    private readonly List<Pause> pauses = [];

    public Task NextFrame(CancellationToken token = default) => Delay(0, unscaled: true, token);

    /// <summary>A scaled delay stops while the time scale is 0. A cancelled one ends the method silently.</summary>
    public Task Delay(int milliseconds, bool unscaled = false, CancellationToken token = default)
    {
        var due = (unscaled ? clock.Unscaled : clock.Now) + milliseconds / 1000.0 - Clock.Close;
        var pause = new Pause(due, unscaled, clock.FrameCount, token);
        pauses.Add(pause);
        return pause.End.Task;
    }

    internal void Step()
    {
        // A continuation may start new delays; those end in a later frame.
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
