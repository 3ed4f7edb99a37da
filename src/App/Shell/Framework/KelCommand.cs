namespace Cairnfall.App;

/// One reaction to a signal: a new object each time, filled with what the signal carries and what is bound.
public abstract class KelCommand
{
    private bool isRetained;
    private Action? done;

    public abstract void Execute();

    /// It waits for something: in a sequence, the next command starts when it is released.
    protected void Retain() => isRetained = true;

    /// A second time does nothing.
    protected void Release()
    {
        var next = done;
        done = null;
        next?.Invoke();
    }

    internal void Run(Action next)
    {
        done = next;
        Careful.Run(this, static command => command.Begin());
        if (!isRetained)
            Release();
    }

    private void Begin()
    {
        try
        {
            Execute();
        }
        catch
        {
            isRetained = false;
            throw;
        }
    }
}
