namespace Cairnfall.Sim;

// Which record belongs to which id. Of two rows for one id the last one counts.

public sealed class AllHeroesCollection : ConfigAsset
{
    public List<HeroConfigRefWithInfo> heroes = [];

    private Dictionary<HeroId, HeroConfigRefWithInfo> Rows => field ??= Catalogue.Of(heroes, row => row.heroId);

    public HeroConfigRefWithInfo? GetHeroById(HeroId id) => Rows.GetValueOrDefault(id);
}

public sealed class HeroConfigRefWithInfo
{
    public HeroId heroId;
    public AssetId<HeroConfig> heroConfigRef;
}

public sealed class AllNpcsCollection : ConfigAsset
{
    public List<NpcConfigRefWithInfo> npcs = [];

    private Dictionary<(NpcId, bool IsChampion), NpcConfigRefWithInfo> Rows =>
        field ??= Catalogue.Of(npcs, row => (row.npcId, row.isChampion));

    public NpcConfigRefWithInfo? GetNpcConfig(NpcId id, bool isChampion) => Rows.GetValueOrDefault((id, isChampion));
}

public sealed class NpcConfigRefWithInfo
{
    public NpcId npcId;
    public bool isChampion;
    public AssetId<NpcConfig> npcConfigRef;
    public AssetId<DropConfig> npcDropConfig;
    public AssetId<NpcElementalConfig> npcElementalConfig;
}

public sealed class AllHeroPerksCollection : ConfigAsset
{
    public List<HeroPerkConfigRefWithInfo> perks = [];

    private Dictionary<HeroPerkId, HeroPerkConfigRefWithInfo> Rows => field ??= Catalogue.Of(perks, row => row.PerkId);

    public HeroPerkConfigRefWithInfo? GetHeroPerkById(HeroPerkId id) => Rows.GetValueOrDefault(id);
}

public sealed class HeroPerkConfigRefWithInfo
{
    public HeroPerkId PerkId;
    public AssetId<PerkConfig> perkConfigRef;
}

public sealed class AllWorldPerksCollection : ConfigAsset
{
    public List<WorldPerkConfigRefWithInfo> perks = [];

    private Dictionary<WorldPerkId, WorldPerkConfigRefWithInfo> Rows => field ??= Catalogue.Of(perks, row => row.PerkId);

    public WorldPerkConfigRefWithInfo? GetWorldPerkById(WorldPerkId id) => Rows.GetValueOrDefault(id);
}

public sealed class WorldPerkConfigRefWithInfo
{
    public WorldPerkId PerkId;
    public AssetId<PerkConfig> perkConfigRef;
}

public sealed class AllGameModesCollection : ConfigAsset
{
    public List<GameModeConfigRefWithInfo> gameModes = [];

    private Dictionary<GameModeId, GameModeConfigRefWithInfo> Rows => field ??= Catalogue.Of(gameModes, row => row.gameModeId);

    public GameModeConfigRefWithInfo? GetGameModeById(GameModeId id) => Rows.GetValueOrDefault(id);
}

public sealed class GameModeConfigRefWithInfo
{
    public GameModeId gameModeId;
    public AssetId<GameModeSystemConfig> gameModeConfigRef;
}

public sealed class AllEnviroMechanicsCollection : ConfigAsset
{
    public List<EnviroMechanicConfigRefWithInfo> mechanics = [];

    private Dictionary<EnviroMechanicId, EnviroMechanicConfigRefWithInfo> Rows =>
        field ??= Catalogue.Of(mechanics, row => row.enviroMechanicId);

    public EnviroMechanicConfigRefWithInfo? GetMechanicById(EnviroMechanicId id) => Rows.GetValueOrDefault(id);
}

public sealed class EnviroMechanicConfigRefWithInfo
{
    public EnviroMechanicId enviroMechanicId;
    public AssetId<EnviroMechanicConfig> enviroMechanicConfigRef;
}

public sealed partial class AllCollectiblesCollection : ConfigAsset
{
    public List<CollectiblePrototypeWithId> collectibles = [];

    private Dictionary<CollectibleId, CollectiblePrototypeWithId> Rows => field ??= Catalogue.Of(collectibles, row => row.id);

    public AssetId<EntityTemplate> GetCollectiblePrototype(CollectibleId collectibleId) => Rows[collectibleId].collectiblePrototype;
}

public sealed class CollectiblePrototypeWithId
{
    public CollectibleId id;
    public AssetId<EntityTemplate> collectiblePrototype;
}

public sealed class AllElementalModifierConfigsCollection : ConfigAsset
{
    public List<ElementalConfigRefWithId> elementalConfigs = [];

    private Dictionary<ModifierType, ElementalConfigRefWithId> Rows => field ??= Catalogue.Of(elementalConfigs, row => row.Type);

    public ElementalModifierConfig GetElementalConfig(Frame frame, ModifierType modifierType) =>
        frame.Find(Rows[modifierType].elementalConfigRef)!;
}

public sealed class ElementalConfigRefWithId
{
    public ModifierType Type;
    public AssetId<ElementalModifierConfig> elementalConfigRef;
}

internal static class Catalogue
{
    public static Dictionary<TId, TRow> Of<TId, TRow>(List<TRow> rows, Func<TRow, TId> id) where TId : notnull
    {
        var table = new Dictionary<TId, TRow>();
        foreach (var row in rows)
            table[id(row)] = row;
        return table;
    }
}
