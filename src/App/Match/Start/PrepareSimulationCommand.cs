using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// Runs when the map is loaded: builds the match's RuntimeConfig as soon as the rest of the application is ready.
public sealed class PrepareSimulationCommand : KelCommand
{
    [Inject] private readonly ProceduralMap proceduralMap = null!;
    [Inject] private readonly Game? game = null;
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly PerksLoaderModel perksLoaderModel = null!;
    [Inject] private readonly MatchmakingConfig matchmakingConfig = null!;
    [Inject] private readonly AllTrophiesTiersConfig allTrophiesTiersConfig = null!;
    [Inject] private readonly StartOptions startOptions = null!;
    [Inject] private readonly DashViewConfig dashViewConfig = null!;
    [Inject] private readonly BrokenMatchModel brokenMatchModel = null!;
    [Inject] private readonly StartSimulationSignal startSimulationSignal = null!;
    [Inject] private readonly ExitGameSignal exitGameSignal = null!;
    [Inject] private readonly MapLoadedSignal mapLoadedSignal = null!;
    [Inject] private readonly MapLoadingFailedSignal failedSignal = null!;

    private Routine? waiting;

    private HeroId PlayersHero => startOptions.HeroId ?? playerSaveModel.CurrentHeroId;

    /// The signal also fires when a running match reloads modules, and when the player has left while the first ones were loading.
    public override void Execute()
    {
        if (KelSimulation.GameExist || brokenMatchModel.IsGivenUp)
            return;
        AppLog.Log("Preparing simulation. Adding listeners... ", LogTag.Game);
        Retain();
        exitGameSignal.AddListener(HandleExit);
        mapLoadedSignal.AddListener(HandleNewerMap);
        waiting = Show.Routines.StartGlobal(StartWhenReady());
    }

    /// No match runs with the developer flag, which would let a second player send developer commands.
    public static bool IsDevVersion() => false;

    private IEnumerable<Wait> StartWhenReady()
    {
        while (!GameplayAPI.IsInitialized)
            yield return Wait.EndOfFrame;
        if (game is null)
            AppLog.LogError("Starting game canceled. Game is null. Something other was kill a game.", LogTag.Matchmaking);
        else
            failedSignal.Guard(() => startSimulationSignal.Dispatch(game.GameSetup.MatchmakingModeId, GenerateRuntimeConfig(game)));
        Finish();
    }

    private void HandleExit(ExitGameSignalData data)
    {
        AppLog.Log("Preparing simulation. Exit game event received.");
        Finish();
    }

    private void HandleNewerMap(ProceduralMap map)
    {
        AppLog.Log("Preparing simulation. Map loaded event received.");
        Finish();
    }

    private void Finish()
    {
        AppLog.Log("Preparing simulation. Finishing command.", LogTag.Game);
        waiting?.Stop();
        exitGameSignal.RemoveListener(HandleExit);
        mapLoadedSignal.RemoveListener(HandleNewerMap);
        Release();
    }

    private RuntimeConfig GenerateRuntimeConfig(Game game)
    {
        AppLog.Log("Preparing simulation. Generating runtime config.", LogTag.Game);
        var (setup, perks) = (game.GameSetup, perksLoaderModel.GetPossiblePerks());
        return new RuntimeConfig
        {
            Seed = game.GetSeed(),
            targetPlayerCount = setup.MatchmakingModeId == MatchmakingModeId.Singleplayer ? 1 : 2,
            CurrentGameMode = game.GameModeId,
            GameStage = allTrophiesTiersConfig.GetGameStage(game.MapRecipe!, playerSaveModel.CurrentStage),
            SimulationConfig = matchmakingConfig.SimulationConfig,
            proceduralMap = proceduralMap.ToSimulationVersion(),
            difficulty = setup.Difficulty,
            possibleNpcs = game.GetPossibleNpcIntArray(),
            worldPerks = perks.PossibleWorldPerks,
            heroPerks = perks.PossibleHeroPerks,
            bots = GetTempBotsArray(setup.MatchmakingModeId),
            bossUnfoldDatas = playerSaveModel.GetBossUnfoldDatas(),
            mastersHeroId = PlayersHero,
        };
    }

    private HeroSetup[] GetTempBotsArray(MatchmakingModeId modeId)
    {
        if (modeId is not (MatchmakingModeId.Multiplayer or MatchmakingModeId.FakeMultiplayer))
            return [];
        var level = startOptions.Level ?? playerSaveModel.GetHeroLevel(PlayersHero);
        return [BotSetup.Draw(startOptions.CreateChance(), PlayersHero, level, dashViewConfig.DashConfig)];
    }
}
