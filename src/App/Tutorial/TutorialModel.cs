/*
 * Derives the tutorial's milestones from the step number in the player's save, and holds back both
 * saves, the player's and the local one, under a single lock source. It keeps no progress of its
 * own.
 */
namespace Cairnfall.App;

/// How far the player has come in learning the game.
public sealed class TutorialModel
{
    /// <summary>
    /// The first two count as reached at the step itself, but LastStep must be passed: 200
    /// completes the second game, while 4999 is still unfinished and 5000 is not.
    /// </summary>
    private const int SecondGameCompleted = 200, FirstTutorialCompleted = 1000, LastStep = 4999;

    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly LocalPlayerSaveModel localPlayerSaveModel = null!;

    public bool IsSecondGameCompleted => playerSaveModel.TutorialStep >= SecondGameCompleted;
    public bool IsFirstTutorialCompleted => playerSaveModel.TutorialStep >= FirstTutorialCompleted;
    public bool AreAllTutorialsCompleted => playerSaveModel.TutorialStep > LastStep;

    public void LockSave()
    {
        localPlayerSaveModel.AddSaveLock(SaveLockSource.Tutorial);
        playerSaveModel.AddSaveLock(SaveLockSource.Tutorial);
    }

    /// <summary>
    /// Takes back what LockSave added, under the same source, in both models.
    /// </summary>
    public void UnlockSave()
    {
        localPlayerSaveModel.RemoveSaveLock(SaveLockSource.Tutorial);
        playerSaveModel.RemoveSaveLock(SaveLockSource.Tutorial);
    }
}
