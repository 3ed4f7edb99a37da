/*
 * Resolves configuration by following asset references from the match's RuntimeConfig to
 * SimulationConfig, then to GlobalGameConfig, whose collections hold one row per id. A lookup by
 * id finds the row first and then resolves the config that the row refers to. Nothing is cached
 * here, so each access walks the chain again. Nullable results mark the lookups where a caller has
 * to handle a missing record.
 */
namespace Cairnfall.Sim;

/// <summary>
/// Access to the match's configuration and to content records by id. Content is checked at load: every kind that a match can use has its
/// row, so most lookups need no test for null.
/// </summary>
public static class FrameConfigs
{
    extension(Frame frame)
    {
        // The cast throws if the match was started with another type of configuration; the lookups
        // below all depend on it.
        public RuntimeConfig RuntimeConfig => (RuntimeConfig)frame.Match.Config;

        public SimulationConfig SimulationConfig => frame.Find<SimulationConfig>(frame.RuntimeConfig.SimulationConfig)!;

        public GlobalGameConfig GlobalGameConfig => frame.Find(frame.SimulationConfig.globalGameConfig)!;

        // Null either when the collection has no row for the id or when the row's reference
        // resolves to nothing.
        public HeroConfig? GetHeroConfig(HeroId heroId) =>
            frame.Find(frame.GlobalGameConfig.allHeroesCollection)!.GetHeroById(heroId) is { } row
                ? frame.Find(row.heroConfigRef)
                : null;

        public NpcConfig GetNpcConfig(NpcId npcId, bool isChampion) => frame.Find(frame.NpcRow(npcId, isChampion).npcConfigRef)!;

        // The row itself must exist; only its drop reference may lead to nothing, and then the
        // caller gets null.
        public DropConfig? GetNpcDropConfig(NpcId npcId, bool isChampion) => frame.Find(frame.NpcRow(npcId, isChampion).npcDropConfig);

        public NpcElementalConfig? GetNpcElementalConfig(NpcId npcId, bool isChampion)
        {
            var config = frame.NpcRow(npcId, isChampion).npcElementalConfig;
            // A missing reference is logged but does not end the method: the empty reference still
            // goes to Find, and the caller has to cope with null.
            if (config.IsNone)
                SimLog.Log($"No elemental config for {npcId} {(isChampion ? "champion" : "")} npc");
            return frame.Find(config);
        }

        /// <summary>The key is the modifier that the element applies to its victims.</summary>
        public ElementalModifierConfig GetElementalConfig(ModifierType element) =>
            frame.Find(frame.GlobalGameConfig.allElementalConfigsCollection)!.GetElementalConfig(frame, element);

        // Both the row and its config are taken as present, so a mode without a row, which may
        // include None, fails on the row access.
        public GameModeSystemConfig GetGameModeSystemConfig(GameModeId gameModeId)
        {
            var row = frame.Find(frame.GlobalGameConfig.allGameModesCollection)!.GetGameModeById(gameModeId)!;
            return frame.Find(row.gameModeConfigRef)!;
        }

        public EnviroMechanicConfig GetEnviroMechanicConfig(EnviroMechanicId enviroMechanicId)
        {
            var row = frame.Find(frame.GlobalGameConfig.allEnviroMechanicsCollection)!.GetMechanicById(enviroMechanicId)!;
            return frame.Find(row.enviroMechanicConfigRef)!;
        }

        public PerkConfig? GetHeroPerkConfig(HeroPerkId perkId) =>
            frame.Find(frame.GlobalGameConfig.allHeroPerksCollection)!.GetHeroPerkById(perkId) is { } row
                ? frame.Find(row.perkConfigRef)
                : null;

        public PerkConfig? GetWorldPerkConfig(WorldPerkId worldPerkId) =>
            frame.Find(frame.GlobalGameConfig.allWorldPerksCollection)!.GetWorldPerkById(worldPerkId) is { } row
                ? frame.Find(row.perkConfigRef)
                : null;

        /// <summary>Only for a match that has a world perk.</summary>
        public PerkConfig CurrentWorldPerkConfig => frame.GetWorldPerkConfig(frame.Global.currentWorldPerk)!;

        // Champions and ordinary enemies of one kind are looked up separately, so the flag must
        // match the enemy. The row is taken as present; callers read its references without a
        // test.
        private NpcConfigRefWithInfo NpcRow(NpcId npcId, bool isChampion) =>
            frame.Find(frame.GlobalGameConfig.allNpcsCollection)!.GetNpcConfig(npcId, isChampion)!;
    }
}
