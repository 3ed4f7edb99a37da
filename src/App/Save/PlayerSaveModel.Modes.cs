using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    private PickedModesSaveData PickedModes
    {
        get
        {
            if (save is { PickedModesSaveData: null })
                Change(save => save.PickedModesSaveData = new() { pickedGameModes = [], pickedPreferredGameModeParameters = [] });
            return save?.PickedModesSaveData ?? new PickedModesSaveData();
        }
    }

    public bool HasPickedGameMode(GameModeId mode) => PickedModes.pickedGameModes?.Contains(mode) ?? false;

    public bool HasPickedPreferredGameModeParameters(PreferredGameModeParameters slot)
        => PickedModes.pickedPreferredGameModeParameters?.Contains(slot) ?? false;

    public void AddPickedGameMode(GameModeId mode) => Change(_ => (PickedModes.pickedGameModes ??= []).Add(mode));

    public void AddPickedPreferredGameModeParameters(PreferredGameModeParameters slot)
        => Change(_ => (PickedModes.pickedPreferredGameModeParameters ??= []).Add(slot));
}
