using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>Lists the configs of matches and of their interface.</summary>
public static class MatchConfigs
{
    public static IEnumerable<AbstractConfig> All() =>
    [
        new MatchmakingConfig(),
        ModulesAdditionalDataConfig.From(SimulationAssets.All),
        AllPerksWithWeightsConfig.From(SimulationAssets.All),
        AllTrophiesTiersConfig.From(AppContent.All),
        new BotABTestConfig(),
        new EquipmentRarityDropConfig(),
        new EquipmentOrbViewConfig(new EquipmentViewsConfig()),
        new DashViewConfig { DashConfig = Asset<DashConfig>("dash/roll"), Pointer = PointerTemplates.Lane },
        HeroViewConfigs.Heroes(),
        NavigationConfig.For(HeroViewConfigs.Heroes().AllViewConfigs),
        HeroViewConfigs.Weapons(),
        new EmojiViewConfig(),
        HeroViewConfigs.Spells(),
        AllHeroPerksViewCollection.Create(),
        AllWorldPerksViewCollection.Create(),
        new AllNPCViewCollection
        {
            AllViewConfigs = [.. EnemyPictures.Kinds.Select(npc => new NPCViewConfig(npc, EnemyPictures.Of(npc)!))],
        },
        new GameModesViewConfig
        {
            GameModes =
            [
                new(GameModeId.BossFightMode, ModuleTypeEnum.Boss, Icons.Skull, Palette.Red, ModeScenes.Boss)
                {
                    CompanionArt = ModeScenes.OtherBoss,
                },
                new(GameModeId.WavesOfEnemiesMode, ModuleTypeEnum.Wave, ModeSigns.Waves, Palette.Orange, ModeScenes.Waves),
                new(GameModeId.KillXEnemiesMode, ModuleTypeEnum.Standard, Icons.Target, Palette.Violet, ModeScenes.Bounty),
                new(GameModeId.CaptureTheObjectiveMode, ModuleTypeEnum.CaptureObjective, ModeSigns.Cairn, Palette.Green, ModeScenes.Cairns),
                new(GameModeId.InfiniteRoguelikeMode, ModuleTypeEnum.Standard, ModeSigns.Endless, Palette.Blue, ModeScenes.Endless),
            ],
        },
    ];

    private static AssetId<T> Asset<T>(string path) where T : ConfigAsset => new(AssetId.Of(path));
}
