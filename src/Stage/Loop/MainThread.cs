using System.Collections.Concurrent;

namespace Cairnfall.Stage;

/// <summary>The synchronization context that resumes async methods on the show's thread.</summary>
internal sealed class MainThread(Log log) : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Go, object? State)> waiting = new();

    public override void Post(SendOrPostCallback d, object? state) => waiting.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
        => throw new NotSupportedException("Waiting for the main thread is not supported; use Post.");

    /// <summary>Step 6. What is posted meanwhile waits for the next frame.</summary>
    internal void Run()
    {
        for (var left = waiting.Count; left > 0 && waiting.TryDequeue(out var next); left--)
        {
            try
            {
                next.Go(next.State);
            }
            catch (Exception exception)
            {
                log.Exception(exception, nameof(MainThread));
            }
        }
    }
}
