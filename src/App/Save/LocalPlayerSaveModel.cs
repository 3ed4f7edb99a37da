using Cairnfall.Sim;

namespace Cairnfall.App.Save;

/// <summary>The save of this device's own data, apart from the player's progress.</summary>
public sealed class LocalPlayerSaveModel() : JSONSave<LocalPlayerSave>("Save.LocalPlayerSaveModel")
{
    /// <summary>The last match's rewards, until the menu has paid them out.</summary>
    public RewardsData? RewardsData { get => save.RewardsData; set => Change(save => save.RewardsData = value); }

    public bool NotificationsEnabled { get => save.NotificationsEnabled; set => Change(save => save.NotificationsEnabled = value); }

    public ModuleMemory ModuleMemory
    {
        get => save.ModuleMemory ?? (ModuleMemory = new ModuleMemory());
        set => Change(save => save.ModuleMemory = value);
    }

    /// <summary>The last match's mode.</summary>
    public GameModeId GameModeMemory { get => save.GameModeMemory; set => Change(save => save.GameModeMemory = value); }

    public bool IsLastGameWon { get => save.IsLastGameWon; set => Change(save => save.IsLastGameWon = value); }

    public PreferredGameModeParameters? CurrentGameMode
    {
        get => save.CurrentGameMode;
        set => Change(save => save.CurrentGameMode = value);
    }

    /// <summary>Null until a slot is saved.</summary>
    public Dictionary<PreferredGameModeParameters, GameModeSetup>? GameModeRotation
    {
        get => save.GameModeRotation;
        set => Change(save => save.GameModeRotation = value);
    }

    public void SaveGameModeToRotation(PreferredGameModeParameters slot, GameModeSetup setup)
        => Change(save => (save.GameModeRotation ??= [])[slot] = setup);

    /// <summary>Schedules no write: the removal is stored with the next change.</summary>
    public void RemoveGameModeFromRotation(PreferredGameModeParameters slot) => (GameModeRotation ??= []).Remove(slot);

    private void Change(Action<LocalPlayerSave> change)
    {
        change(save);
        Save();
    }
}
