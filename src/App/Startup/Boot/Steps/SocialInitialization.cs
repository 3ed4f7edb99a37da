using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

public sealed class SocialInitialization : ILoadingGameStep
{
    [Inject] private readonly ISocialService social = null!;

    public bool IsDone { get; private set; }
    public bool IsFailed { get; private set; }

    public void Run(CrossStepsData data)
    {
        if (social.IsInitialized)
        {
            AppLog.Log("Social service already initialized.", LogTag.GameLoader);
            Activate();
            return;
        }
        AppLog.Log("Start social service initialization.", LogTag.GameLoader);
        social.Start(Answer);
    }

    private void Answer()
    {
        if (social.IsInitialized)
        {
            Activate();
            return;
        }
        AppLog.LogError("Failed to initialize social service.", LogTag.GameLoader);
        IsFailed = true;
    }

    /// <summary>Once per run; a reload is no new visit.</summary>
    private void Activate()
    {
        var run = PerShow<Activation>.Current;
        if (run.IsDone)
        {
            AppLog.Log("App already activated.", LogTag.GameLoader);
        }
        else
        {
            AppLog.Log("Activate app.", LogTag.GameLoader);
            social.Activate();
            social.LogsEventsByItself = true;
            run.IsDone = true;
        }
        IsDone = true;
    }

    private sealed class Activation
    {
        public bool IsDone { get; set; }
    }
}
