namespace Cairnfall.App.Startup;

/// <summary>One step of the boot. The loader checks it right after Run and then once a frame, after its Update.</summary>
public interface ILoadingGameStep
{
    bool IsDone { get; }
    bool IsFailed => false;

    void Run(CrossStepsData data);
    void Update() { }

    /// <summary>Called when the loader gives up on the step.</summary>
    void Terminate() { }
}

/// <summary>A boot step that is retried after a failure.</summary>
public interface IRepeatableLoadingStep
{
    /// <summary>Includes the first run.</summary>
    int MaxTriesCount { get; }

    /// <summary>In seconds.</summary>
    float RetryCooldown { get; }
}

/// <summary>A boot step whose work may outlive it; it is terminated when a new boot begins.</summary>
public interface IAsyncLoadingStep
{
    void Terminate();
}
