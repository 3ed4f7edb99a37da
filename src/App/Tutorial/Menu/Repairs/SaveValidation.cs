using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

/// <summary>Base of the checkpoints that bring the save into the shape a lesson assumes. They finish in Run and log each repair.</summary>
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
