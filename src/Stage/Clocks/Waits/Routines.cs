namespace Cairnfall.Stage;

/// <summary>Runs all coroutines: methods that yield waits between their steps, such as `yield return Wait.Seconds(1);`.</summary>
public sealed class Routines(Clock clock, Log log)
{
    private readonly List<Routine> running = [];
    private readonly GlobalHost globalHost = new();

    /// <summary>Counts the end-of-frame steps: a wait that begins within one is over in the next.</summary>
    internal long FrameEnds { get; private set; }

    /// <summary>The hosts of the routines that are still running, one entry for each routine.</summary>
    public IEnumerable<IEnds> Hosts => running.Where(routine => routine.IsRunning).Select(routine => routine.Host);

    /// <summary>Runs at once up to its first wait. Ends with its host.</summary>
    public Routine Start(IEnds host, IEnumerable<Wait> steps)
    {
        var routine = new Routine(host, steps.GetEnumerator(), clock, this, log);
        routine.GoOn();
        if (routine.IsRunning)
            running.Add(routine);
        return routine;
    }

    /// <summary>Starts on the global host, which outlives every scene. Null once the show has ended.</summary>
    public Routine? StartGlobal(IEnumerable<Wait> steps) => globalHost.IsDestroyed ? null : Start(globalHost, steps);

    public void StopAll(IEnds host)
    {
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i].Host == host)
                running[i].Stop();
        }
    }

    internal void Step() => GoOnWhere(static routine => routine.IsDue);

    internal void EndFrame()
    {
        FrameEnds++;
        GoOnWhere(static routine => routine.IsDueAtEnd);
    }

    internal void EndGlobalHost() => globalHost.IsDestroyed = true;

    private void GoOnWhere(Func<Routine, bool> due)
    {
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i].Host.IsDestroyed)
                running[i].Stop();
            else if (due(running[i]))
                running[i].GoOn();
        }
        running.RemoveAll(static routine => !routine.IsRunning);
    }

    private sealed class GlobalHost : IEnds
    {
        public bool IsDestroyed { get; set; }
    }
}
