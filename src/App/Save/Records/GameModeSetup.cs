using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public enum MatchmakingModeId { None = 0, Singleplayer = 1, Multiplayer = 2, FakeMultiplayer = 3 }

/// A slot of the rotation of game modes.
public enum PreferredGameModeParameters { None = 0, SingleNoInfiniteNoWorldPerks = 1, Infinite = 2, WorldPerks = 3, Coop = 4 }

/// What a slot offers until it expires.
public readonly record struct GameModeSetup(
    GameModeId GameModeId, MatchmakingModeId MatchmakingModeId, bool WorldPerksEnabled, DateTime? ExpirationTimestamp)
{
    public bool IsEqualWithoutTimer(GameModeSetup other) => this == other with { ExpirationTimestamp = ExpirationTimestamp };
}

/// The game modes and slots that the player has ever picked.
public sealed class PickedModesSaveData
{
    public List<GameModeId>? pickedGameModes;
    public List<PreferredGameModeParameters>? pickedPreferredGameModeParameters;
}
