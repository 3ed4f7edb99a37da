namespace Cairnfall.Sim;

public enum BotBtTypes { None = 0, Movement = 1, Attack = 2 }

public sealed class BotConfig : ConfigAsset
{
    public AssetId<NavAgentConfig> navMeshAgentConfig;

    /// Seconds before a bot picks a perk.
    public FixedMinMax choosePerkDelay = new();

    /// With this many enemies around, a spell is fully worth its cooldown.
    public int npcCountForMaxSpellProfitability;

    /// Ticks by which moving dangers are looked ahead.
    public int dynamicDamagePredictionFactor;

    /// Factor on the sight of a bot in a locked area.
    public Fixed visionModifierInLA;

    /// From the gate that a bot hurries to.
    public FixedVec3 rushTargetOffset;
    public BotBtTypes debugTree;
    public EmojiConfigData emojiConfigData = new();
}

public sealed class EmojiConfigData
{
    public ChanceWithDelay afterWinLA = new();
    public ChanceWithDelay afterDeath = new();
    public ChanceWithDelay inRandomMoment = new();
}

public sealed class ChanceWithDelay
{
    /// From 0 to 1.
    public Fixed chance;

    /// In seconds.
    public FixedMinMax delay = new();
}
