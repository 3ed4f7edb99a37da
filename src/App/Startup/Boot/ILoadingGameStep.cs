namespace Cairnfall.App.Startup;

/// One step of the boot. The loader checks it right after Run and then once a frame, after its Update.
public interface ILoadingGameStep
{
    bool IsDone { get; }
    bool IsFailed => false;

    void Run(CrossStepsData data);
    void Update() { }

    /// Called when the loader gives up on the step.
    void Terminate() { }
}

/// A boot step that is retried after a failure.
public interface IRepeatableLoadingStep
{
    /// Includes the first run.
    int MaxTriesCount { get; }

    /// In seconds.
    float RetryCooldown { get; }
}

/// A boot step whose work may outlive it; it is terminated when a new boot begins.
public interface IAsyncLoadingStep
{
    void Terminate();
}
