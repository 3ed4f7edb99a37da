using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

/// Base of the checkpoints that bring the save into the shape that a lesson assumes. They finish within Run, and log each repair.
public abstract class SaveValidation : MenuTutorialCPListener
{
    [Inject] protected readonly PlayerSaveModel playerSaveModel = null!;

    public sealed override void Run()
    {
        LockInput();
        Validate();
        FinishCheckpoint();
    }

    protected abstract void Validate();

    protected void LogRepair(string fault) => LogWarning($"{fault}. Trying to repair ...");
}
