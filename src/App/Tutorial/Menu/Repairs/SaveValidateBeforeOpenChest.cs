using Cairnfall.App.Save;

namespace Cairnfall.App.Tutorial;

/// <summary>Closes the map's chests again if the first one is open.</summary>
public sealed class SaveValidateBeforeOpenChest : SaveValidation
{
    public static readonly ChestSaveInfo ChestToOpen = new(ChestSource.Map, 0, 0);

    protected override void Validate()
    {
        if (!playerSaveModel.IsChestOpened(ChestToOpen))
            return;
        LogRepair($"Chest {ChestToOpen.SourceIndex} is already opened");
        playerSaveModel.ResetSavedChests(ChestToOpen.Source);
    }
}
