using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// <summary>How a setup's list of modules is used.</summary>
public enum MapType
{
    None = 0,

    /// <summary>The match draws its map from the setup's modules.</summary>
    Random = 1,

    /// <summary>The setup's modules are the map.</summary>
    Defined = 2,
}

/// <summary>The kind of match that the player asked for. Modules are named by their paths below content/.</summary>
public sealed partial class GameSetup(SceneName mainGameScene)
{
    public SceneName MainGameScene { get; } = mainGameScene;
    public MatchmakingModeId MatchmakingModeId { get; set; }
    public List<GameModeId> PossibleGameModes { get; set; } = [];
    public IReadOnlyList<string>? ModulesReferences { get; set; }
    public MapType MapType { get; set; }

    /// <summary>Null allows all enemies.</summary>
    public List<NpcId>? PossibleNpcs { get; set; }

    /// <summary>Allows modules with enemies outside PossibleNpcs; those enemies are replaced.</summary>
    public bool AllowDifferentNpc { get; set; }
    public List<HeroPerkId> PossibleHeroPerks { get; set; } = [];

    /// <summary>An empty list switches world perks off.</summary>
    public List<WorldPerkId> PossibleWorldPerks { get; set; } = [];
    public Difficulty Difficulty { get; set; } = new();
    public bool IsTutorialGame { get; set; }

    /// <summary>The trophies with which the match's tier begins.</summary>
    public int LeastTrophies { get; init; }

    /// <summary>The match of one slot of the rotation. A tutorial tier plays its fixed map.</summary>
    public static GameSetup FromTrophiesTierAndGameModeSetup(TrophiesTierConfig tier, GameModeSetup gameModeSetup)
    {
        var map = tier is TutorialTrophiesTierConfig tutorial ? SimulationAssets.Find(tutorial.map) : null;
        return new GameSetup(tier.mainEngineScene)
        {
            MatchmakingModeId = gameModeSetup.MatchmakingModeId,
            PossibleGameModes = [gameModeSetup.GameModeId],
            ModulesReferences = SimulationAssets.PathsOf(map?.modules ?? tier.mapModules),
            MapType = map is null ? MapType.Random : MapType.Defined,
            IsTutorialGame = map is not null,
            PossibleNpcs = tier.possibleNpcs,
            AllowDifferentNpc = tier.allowDifferentNpcModulesAndForceChange,
            PossibleHeroPerks = [.. tier.possibleHeroPerks],
            PossibleWorldPerks = gameModeSetup.WorldPerksEnabled ? [.. tier.possibleWorldPerks] : [],
            Difficulty = tier.difficulty,
            LeastTrophies = tier.minTrophies,
        };
    }

    /// <summary>Logs every problem, not only the first.</summary>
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
