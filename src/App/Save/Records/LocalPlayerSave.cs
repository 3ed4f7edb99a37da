using Cairnfall.Sim;

namespace Cairnfall.App.Save;

/// The saved data that belongs to this device, not to the player's progress.
public sealed class LocalPlayerSave
{
    /// The last match's rewards, until they are paid out.
    public RewardsData? RewardsData { get; set; }
    public bool NotificationsEnabled { get; set; }
    public ModuleMemory? ModuleMemory { get; set; }
    public GameModeId GameModeMemory { get; set; }
    public bool IsLastGameWon { get; set; }

    /// The slot of the rotation that was chosen last.
    public PreferredGameModeParameters? CurrentGameMode { get; set; }
    public Dictionary<PreferredGameModeParameters, GameModeSetup>? GameModeRotation { get; set; }
}
