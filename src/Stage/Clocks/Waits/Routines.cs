namespace Cairnfall.Stage;

/// A method that waits: IEnumerable&lt;Wait&gt; Fade() { ...; yield return Wait.Seconds(1); ... }
public sealed class Routine
{
    public bool IsRunning { get; private set; }

    public void Stop() => IsRunning = false;
}

public sealed class Routines
{
    /// Runs at once up to its first wait. Ends with its host.
    public Routine Start(IEnds host, IEnumerable<Wait> steps) => throw new NotImplementedException();

    /// On the global host, which outlives every scene. Gives none once that has ended with the show.
    public Routine? StartGlobal(IEnumerable<Wait> steps) => throw new NotImplementedException();

    public void StopAll(IEnds host) => throw new NotImplementedException();
}
