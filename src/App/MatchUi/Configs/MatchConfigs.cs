using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// The configurations of matches and of what is shown in them.
public static class MatchConfigs
{
    public static IEnumerable<AbstractConfig> All() =>
    [
        new MatchmakingConfig(),
        ModulesAdditionalDataConfig.From(SimulationAssets.All),
        new AllPerksWithWeightsConfig(),
        new BossFightGameModeConfig(),
        new WaveFightGameModeConfig(),
        new KillXEnemiesGameModeConfig(),
        new CaptureObjectiveGameModeConfig(),
        new InfiniteRoguelikeGameModeConfig(),
        new DashViewConfig(),
        new AllWeaponsViewCollection(),
        new AllSpellsViewCollection(),
        new AllHeroesViewCollection
        {
            AllViewConfigs = [new(HeroId.Hunter, "Hunter", Icons.Bow), new(HeroId.Warrior, "Warrior", Icons.Sword)],
        },
        new GameModesViewConfig
        {
            GameModes =
            [
                new(GameModeId.WavesOfEnemiesMode, ModuleTypeEnum.Wave, "Hold the Ring", "Waves", "Reach the ring and outlast every wave"),
            ],
        },
    ];
}
