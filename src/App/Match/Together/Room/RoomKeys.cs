namespace Cairnfall.App.Match;

/// <summary>The keys of a room's and a player's properties. Another client may have written anything under them.</summary>
public static class RoomKeys
{
    /// <summary>The lobby filters on both: the matchmaking version (text) and the number of players (int), which never falls.</summary>
    public const string VERSION_IDENTIFIER_KEY = "C0", PLAYER_COUNT_KEY = "C1";

    /// <summary>Milliseconds of the server clock (long).</summary>
    public const string ROOM_CREATION_TIME = "RoomCreationTime", ROOM_CLOSE_TIME = "RoomCloseTime";

    /// <summary>The match's seed (int), recipe (a JSON list of module paths), GameModeId (int) and host's Surroundings (int).</summary>
    public const string SEED = "Seed", MAP = "Map", GAME_MODE = "GameMode;", WORLD = "World";

    /// <summary>True once the match is over.</summary>
    public const string IS_GAME_OVER = "GameResultData";

    /// <summary>A player's property (int).</summary>
    public const string PLAYER_LEVEL = "PlayerLevel";

    /// <summary>Reserved: this game neither writes nor reads them.</summary>
    public const string RUNTIME_CONFIG = "RuntimeConfig", PREFERED_LOCATION = "PreferedLocation", IS_LOADING_DONE = "IsLoadingDone";
}
