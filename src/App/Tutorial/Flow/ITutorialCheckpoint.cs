namespace Cairnfall.App.Tutorial;

/// One step of a scripted lesson. Its [Inject] fields are filled from the tutorial context before any member is called.
public interface ITutorialCheckpoint
{
    bool IsFinished { get; }

    /// Called once, a frame after the previous checkpoint has finished.
    void Run();

    /// Called every frame after Run until the checkpoint is finished.
    void Update();

    /// Releases listeners, overlays and locks. The checkpoint calls it when it finishes, the manager when it stops the list; so it
    /// must be harmless before Run and when called twice.
    void Terminate();
}
