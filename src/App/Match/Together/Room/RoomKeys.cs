namespace Cairnfall.App.Match;

/// The keys of a room's and a player's properties. Another client may have written anything under them.
public static class RoomKeys
{
    /// The two that the lobby filters on: the matchmaking version (text) and the number of players (int), which is never lowered.
    public const string VERSION_IDENTIFIER_KEY = "C0", PLAYER_COUNT_KEY = "C1";

    /// Milliseconds of the server clock (long).
    public const string ROOM_CREATION_TIME = "RoomCreationTime", ROOM_CLOSE_TIME = "RoomCloseTime";

    /// The match: its seed (int), its recipe (a JSON list of module paths), its GameModeId and its host's Surroundings (int).
    public const string SEED = "Seed", MAP = "Map", GAME_MODE = "GameMode;", WORLD = "World";

    /// True once the match is over.
    public const string IS_GAME_OVER = "GameResultData";

    /// A player's property (int).
    public const string PLAYER_LEVEL = "PlayerLevel";

    /// Reserved: this game neither writes nor reads them.
    public const string RUNTIME_CONFIG = "RuntimeConfig", PREFERED_LOCATION = "PreferedLocation", IS_LOADING_DONE = "IsLoadingDone";
}
