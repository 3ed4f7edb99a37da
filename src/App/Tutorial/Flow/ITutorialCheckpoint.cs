namespace Cairnfall.App.Tutorial;

/// <summary>One step of a scripted lesson. Its [Inject] fields are filled from the tutorial context before any member is called.</summary>
public interface ITutorialCheckpoint
{
    bool IsFinished { get; }

    /// <summary>Called once, a frame after the previous checkpoint has finished.</summary>
    void Run();

    /// <summary>Called every frame after Run until the checkpoint is finished.</summary>
    void Update();

    /// <summary>
    /// Releases listeners, overlays and locks. The checkpoint calls it when it finishes, the manager when it stops the list; so it
    /// must be harmless before Run and when called twice.
    /// </summary>
    void Terminate();
}
