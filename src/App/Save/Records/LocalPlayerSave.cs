using Cairnfall.Sim;

namespace Cairnfall.App.Save;

/// <summary>The saved data that belongs to this device, not to the player's progress.</summary>
public sealed class LocalPlayerSave
{
    /// <summary>The last match's rewards, until they are paid out.</summary>
    public RewardsData? RewardsData { get; set; }
    public bool NotificationsEnabled { get; set; }
    public ModuleMemory? ModuleMemory { get; set; }
    public GameModeId GameModeMemory { get; set; }
    public bool IsLastGameWon { get; set; }

    /// <summary>The slot of the rotation that was chosen last.</summary>
    public PreferredGameModeParameters? CurrentGameMode { get; set; }
    public Dictionary<PreferredGameModeParameters, GameModeSetup>? GameModeRotation { get; set; }
}
