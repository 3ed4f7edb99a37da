using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// Lists the configs of matches and of their interface.
public static class MatchConfigs
{
    public static IEnumerable<AbstractConfig> All() =>
    [
        new MatchmakingConfig(),
        ModulesAdditionalDataConfig.From(SimulationAssets.All),
        AllPerksWithWeightsConfig.From(AppContent.Get<PerkWeights>("perk-weights")),
        new BossFightGameModeConfig(),
        new WaveFightGameModeConfig(),
        new KillXEnemiesGameModeConfig(),
        new CaptureObjectiveGameModeConfig(),
        new InfiniteRoguelikeGameModeConfig(),
        new DashViewConfig { DashConfig = Asset<DashConfig>("dash/roll"), Pointer = PointerTemplates.Lane },
        new AllWeaponsViewCollection
        {
            AllViewConfigs =
            [
                new(WeaponType.SplitBow, Icons.Bow)
                {
                    WeaponConfig = Asset<WeaponConfig>("weapons/split-bow"),
                    BasicPointer = PointerTemplates.Lane, SpecialPointer = PointerTemplates.Cone,
                },
                new(WeaponType.HeavySword, Icons.Sword)
                {
                    WeaponConfig = Asset<WeaponConfig>("weapons/heavy-sword"),
                    BasicPointer = PointerTemplates.Cone, SpecialPointer = PointerTemplates.Cone,
                },
            ],
        },
        new AllSpellsViewCollection
        {
            AllViewConfigs =
            [
                new(SpellId.RainOfArrows, Icons.Target)
                    { SpellConfig = Asset<SpellConfig>("spells/rain-of-arrows"), Pointer = PointerTemplates.Area },
                new(SpellId.Jump, Icons.Bolt)
                    { SpellConfig = Asset<SpellConfig>("spells/jump"), Pointer = PointerTemplates.Area },
            ],
        },
        new AllHeroPerksViewCollection(),
        new AllHeroesViewCollection
        {
            AllViewConfigs =
            [
                new(HeroId.Hunter, Icons.Bow, Palette.Green),
                new(HeroId.Warrior, Icons.Sword, Palette.Red),
                new(HeroId.Wizard, Icons.Spark, Palette.Blue),
                new(HeroId.Shaman, Icons.Leaf, Palette.Gold),
            ],
        },
        new AllNPCViewCollection { AllViewConfigs = [.. Enum.GetValues<NpcId>().Select(npc => new NPCViewConfig(npc, Icons.Skull))] },
        new GameModesViewConfig
        {
            GameModes =
            [
                new(GameModeId.BossFightMode, ModuleTypeEnum.Boss, Icons.Skull, Palette.Red),
                new(GameModeId.WavesOfEnemiesMode, ModuleTypeEnum.Wave, Icons.Shield, Palette.Blue),
                new(GameModeId.KillXEnemiesMode, ModuleTypeEnum.Standard, Icons.Target, Palette.Orange),
                new(GameModeId.CaptureTheObjectiveMode, ModuleTypeEnum.CaptureObjective, Icons.Flag, Palette.Green),
                new(GameModeId.InfiniteRoguelikeMode, ModuleTypeEnum.Standard, Icons.Turn, Palette.Violet),
            ],
        },
    ];

    private static AssetId<T> Asset<T>(string path) where T : ConfigAsset => new(AssetId.Of(path));
}
