using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// <summary>Boot step that starts the log listener, once per run: a reload keeps what was logged.</summary>
public sealed class ActivateLogListener : ILoadingGameStep
{
    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        var listener = PerShow<LogListener>.Current;
        if (listener.TryInit())
            AppLog.Log("Log listener activated!", LogTag.GameLoader);
        else
            AppLog.Log("Skip step. Log listener already activated.", LogTag.GameLoader);
        IsDone = true;
    }
}
