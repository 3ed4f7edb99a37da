using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>One reaction to a signal: a new object each time, filled with what the signal carries and what is bound.</summary>
public abstract class KelCommand
{
    private bool isRetained;
    private Action? done;

    public abstract void Execute();

    /// <summary>Marks the command as still running: in a sequence, the next command starts on Release.</summary>
    protected void Retain() => isRetained = true;

    /// <summary>A second call does nothing.</summary>
    protected void Release()
    {
        var next = done;
        done = null;
        next?.Invoke();
    }

    internal void Run(Action next)
    {
        done = next;
        try
        {
            Execute();
        }
        catch (Exception exception)
        {
            Show.Log.Exception(exception, GetType().FullName);
            isRetained = false;
        }
        if (!isRetained)
            Release();
    }
}
