using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public enum MatchmakingModeId { None = 0, Singleplayer = 1, Multiplayer = 2, FakeMultiplayer = 3 }

/// <summary>A slot of the rotation of game modes.</summary>
public enum PreferredGameModeParameters { None = 0, SingleNoInfiniteNoWorldPerks = 1, Infinite = 2, WorldPerks = 3, Coop = 4 }

/// <summary>What a slot offers until it expires.</summary>
public readonly record struct GameModeSetup(
    GameModeId GameModeId, MatchmakingModeId MatchmakingModeId, bool WorldPerksEnabled, DateTime? ExpirationTimestamp)
{
    public bool IsEqualWithoutTimer(GameModeSetup other) => this == other with { ExpirationTimestamp = ExpirationTimestamp };
}

/// <summary>The game modes and slots that the player has ever picked.</summary>
public sealed class PickedModesSaveData
{
    public List<GameModeId>? pickedGameModes;
    public List<PreferredGameModeParameters>? pickedPreferredGameModeParameters;
}
