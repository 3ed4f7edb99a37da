using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// The player's progress in the tutorial.
public sealed class TutorialModel
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly LocalPlayerSaveModel localPlayerSaveModel = null!;

    public bool IsSecondGameCompleted => playerSaveModel.TutorialStep >= TutorialStep.SecondGameCompleted;
    public bool IsFirstTutorialCompleted => playerSaveModel.TutorialStep >= TutorialStep.FirstTutorialCompleted;
    public bool AreAllTutorialsCompleted => playerSaveModel.TutorialStep >= TutorialStep.ThirdTutorialCompleted;

    /// A list of checkpoints is running. Only the checkpoint manager writes it.
    public bool IsCheckpointManagerRunning { get; set; }

    public void LockSave()
    {
        localPlayerSaveModel.AddSaveLock(SaveLockSource.Tutorial);
        playerSaveModel.AddSaveLock(SaveLockSource.Tutorial);
    }

    public void UnlockSave()
    {
        localPlayerSaveModel.RemoveSaveLock(SaveLockSource.Tutorial);
        playerSaveModel.RemoveSaveLock(SaveLockSource.Tutorial);
    }
}
