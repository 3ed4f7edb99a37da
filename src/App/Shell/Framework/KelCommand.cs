using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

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

    internal void Run(InjectionBinder binder, Payload[] payload, Action next)
    {
        done = next;
        try
        {
            binder.Fill(this, payload);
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
