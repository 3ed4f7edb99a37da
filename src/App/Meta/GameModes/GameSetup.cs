using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// How the modules of a setup are read.
public enum MapType
{
    None = 0,

    /// The map is drawn from them.
    Random = 1,

    /// They are the map.
    Defined = 2,
}

/// What kind of match the player asked for. Modules are named by their files below content/.
public sealed class GameSetup(SceneName mainGameScene)
{
    public SceneName MainGameScene { get; } = mainGameScene;
    public MatchmakingModeId MatchmakingModeId { get; init; }
    public List<GameModeId> PossibleGameModes { get; init; } = [];
    public IReadOnlyList<string>? ModulesReferences { get; init; }
    public MapType MapType { get; init; }

    /// None: all.
    public List<NpcId>? PossibleNpcs { get; init; }

    /// Modules with other enemies may be used all the same: others come in their place.
    public bool AllowDifferentNpc { get; init; }
    public List<HeroPerkId> PossibleHeroPerks { get; init; } = [];

    /// Empty switches them off.
    public List<WorldPerkId> PossibleWorldPerks { get; init; } = [];
    public Difficulty Difficulty { get; set; } = new();
    public bool IsTutorialGame { get; init; }

    /// Says everything that is wrong, not only the first thing.
    public bool IsValid()
    {
        var isValid = true;
        Refuse(MainGameScene == SceneName.None, "[GAME_SETUP] Main game scene has set None value.");
        Refuse(PossibleGameModes.Count == 0, "[GAME_SETUP] There is no game modes.");
        Refuse(MatchmakingModeId == MatchmakingModeId.None, "[GAME_SETUP] Matchmaking mode id has set None value.");
        Refuse(ModulesReferences is null or { Count: 0 }, $"[GAME_SETUP] Missing modules references. MapType:{MapType}.");
        Refuse(AllowDifferentNpc && PossibleNpcs is null or { Count: 0 },
            $"[GAME_SETUP] No possible npc to force change. AllowDifferentNpcModulesAndForceChange:{AllowDifferentNpc}.");
        Refuse(PossibleHeroPerks.Count == 0, "[GAME_SETUP] There is no possible hero perks.");
        return isValid;

        void Refuse(bool isWrong, string reason)
        {
            if (!isWrong)
                return;
            AppLog.LogError(reason, LogTag.Matchmaking);
            isValid = false;
        }
    }

    public override string ToString() => $"MapIdentifier:[gameModeId:{MainGameScene}]";
}
