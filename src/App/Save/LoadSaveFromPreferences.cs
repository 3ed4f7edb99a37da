namespace Cairnfall.App;

public sealed class LoadSaveFromPreferences : ILoadingGameStep
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly LocalPlayerSaveModel localPlayerSaveModel = null!;

    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        playerSaveModel.RemoveSaveLock(SaveLockSource.AppReload);
        localPlayerSaveModel.RemoveSaveLock(SaveLockSource.AppReload);
        IsDone = true;
    }
}
