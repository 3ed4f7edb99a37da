namespace Cairnfall.Sim;

/// <summary>The configuration of a match. Every peer gets the same one before the start, and it never changes.</summary>
public sealed partial class RuntimeConfig : MatchConfig
{
    public AssetId SimulationConfig = Sim.SimulationConfig.DEFAULT_ID;

    /// <summary>Each bot joins after its own delay.</summary>
    public HeroSetup[] bots = [];
    public SimulationProceduralMap proceduralMap = new();
    public Difficulty difficulty = new();

    // What altars may offer, and what the world perk is drawn from.
    public HeroPerksPossibilityStruct[] heroPerks = [];
    public WorldPerksPossibilityStruct[] worldPerks = [];

    /// <summary>Empty when all are allowed.</summary>
    public NpcId[] possibleNpcs = [];

    /// <summary>Humans and bots.</summary>
    public int targetPlayerCount = 1;
    public BossUnfoldData[] bossUnfoldDatas = [];

    /// <summary>The hero of the player that made this configuration. No rule reads it.</summary>
    public HeroId mastersHeroId;
    public GameModeId CurrentGameMode;

    /// <summary>Lets players send the commands for developers.</summary>
    public bool DevVersion;

    /// <summary>How far the player has come; 0 is the very first match.</summary>
    public int GameStage;

    public bool WorldPerksEnabled => worldPerks.Any(perk => perk.Weight > 0);

    /// <summary>How often the player has beaten the boss. Without an entry it counts as beaten long ago.</summary>
    public Fixed GetBossUnfoldStage(NpcId bossId)
    {
        foreach (var boss in bossUnfoldDatas)
        {
            if (boss.bossId == bossId)
                return boss.currentUnfold;
        }
        return Fixed.UsableMax;
    }
}

public struct HeroPerksPossibilityStruct(HeroPerkId perkId, Fixed weight) : IProbabilityItem
{
    public HeroPerkId PerkId = perkId;
    internal Fixed weight = weight;

    public readonly Fixed Weight => weight;
}

public struct WorldPerksPossibilityStruct(WorldPerkId perkId, Fixed weight) : IProbabilityItem
{
    public WorldPerkId PerkId = perkId;
    internal Fixed weight = weight;

    public readonly Fixed Weight => weight;
}

public struct BossUnfoldData(NpcId bossId, Fixed currentUnfold)
{
    public NpcId bossId = bossId;
    public Fixed currentUnfold = currentUnfold;
}
