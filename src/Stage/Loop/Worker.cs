using System.Collections.Concurrent;
using System.Diagnostics;

namespace Cairnfall.Stage;

/// One thread beside the main one. It makes plain data (vertices, pictures, samples); the main thread takes it over
/// in step 1 of a later frame. A show that nobody runs (a test) makes everything itself in that step, without waiting.
public sealed class Worker(Log log) : IDisposable
{
    private const double SecondsPerFrame = 0.004;

    private readonly BlockingCollection<Action> orders = [];
    private readonly ConcurrentQueue<Action> finished = new();
    private Thread? thread;

    public void Make<T>(Func<T> make, Action<T> take)
    {
        orders.Add(() =>
        {
            var made = make();
            finished.Enqueue(() => take(made));
        });
    }

    internal void Begin()
    {
        thread = new Thread(Work) { IsBackground = true, Name = "Worker" };
        thread.Start();
    }

    /// Step 1: as much as fits into the frame, but always something.
    internal void TakeOver()
    {
        if (thread is null)
        {
            for (var left = orders.Count; left > 0; left--)
                log.Run(orders.Take());
        }
        var began = Stopwatch.GetTimestamp();
        while (finished.TryDequeue(out var take))
        {
            log.Run(take);
            if (Stopwatch.GetElapsedTime(began).TotalSeconds > SecondsPerFrame)
                break;
        }
    }

    /// Finishes what was ordered.
    public void Dispose()
    {
        orders.CompleteAdding();
        thread?.Join();
    }

    private void Work()
    {
        foreach (var order in orders.GetConsumingEnumerable())
            log.Run(order);
    }
}
