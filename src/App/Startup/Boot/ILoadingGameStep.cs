namespace Cairnfall.App.Startup;

/// One step of the boot. The loader looks at it right after Run and then once a frame, after its Update.
public interface ILoadingGameStep
{
    bool IsDone { get; }
    bool IsFailed => false;

    void Run(CrossStepsData data);
    void Update() { }

    /// The loader has given up on it.
    void Terminate() { }
}

/// May be tried again after it failed.
public interface IRepeatableLoadingStep
{
    /// The first run counts.
    int MaxTriesCount { get; }

    /// In seconds.
    float RetryCooldown { get; }
}

/// Its work may outlive it: it is told when a new boot begins.
public interface IAsyncLoadingStep
{
    void Terminate();
}
