using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>Builds the configuration of a match from its game, the player's save and the start options.</summary>
public sealed class RuntimeConfigModel(PlayerSaveModel playerSaveModel, PerksLoaderModel perksLoaderModel,
    MatchmakingConfig matchmakingConfig, AllTrophiesTiersConfig allTrophiesTiersConfig, StartOptions startOptions,
    DashViewConfig dashViewConfig)
{
    private HeroId PlayersHero => startOptions.HeroId ?? playerSaveModel.CurrentHeroId;

    public RuntimeConfig GenerateRuntimeConfig(Game game, ProceduralMap proceduralMap)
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
            bossUnfoldDatas = GetBossUnfoldDatas(),
            mastersHeroId = PlayersHero,
        };
    }

    /// <summary>With a seed, each boss fights as when the player first met it: his victories since then would change the match.</summary>
    private BossUnfoldData[] GetBossUnfoldDatas()
    {
        var victories = playerSaveModel.GetBossUnfoldDatas();
        return startOptions.Seed is null ? victories : Array.ConvertAll(victories, boss => new BossUnfoldData(boss.bossId, 0));
    }

    private HeroSetup[] GetTempBotsArray(MatchmakingModeId modeId)
    {
        if (modeId is not (MatchmakingModeId.Multiplayer or MatchmakingModeId.FakeMultiplayer))
            return [];
        var level = startOptions.Level ?? playerSaveModel.GetHeroLevel(PlayersHero);
        return [BotSetup.Draw(startOptions.CreateChance(), PlayersHero, level, dashViewConfig.DashConfig)];
    }
}
