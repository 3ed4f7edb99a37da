namespace Cairnfall.Sim;

public enum BotBtTypes { None = 0, Movement = 1, Attack = 2 }

public sealed class BotConfig : ConfigAsset
{
    public BTMainRefs movement = new();
    public BTMainRefs attack = new();
    public AssetId<NavAgentConfig> navMeshAgentConfig;

    /// Seconds before a bot picks a perk.
    public FixedMinMax choosePerkDelay = new();

    /// With this many enemies around, a spell is fully worth its cooldown.
    public int npcCountForMaxSpellProfitability;

    /// Ticks by which moving dangers are looked ahead.
    public int dynamicDamagePredictionFactor;

    /// Factor on the sight of a bot in a locked area.
    public Fixed visionModifierInLA;

    /// Offset from the gate that a bot hurries to.
    public FixedVec3 rushTargetOffset;

    /// The tree that developers debug; it becomes the entity's own tree.
    public BotBtTypes debugTree;
    public EmojiConfigData emojiConfigData = new();

    public BotBehaviorTrees GetBehaviourTrees() =>
        debugTree == BotBtTypes.Attack ? new(attack, movement) : new(movement, attack);
}

public readonly record struct BotBehaviorTrees(BTMainRefs primeBt, BTMainRefs additionalBt);

/// A behaviour tree with its blackboard layout and settings.
public sealed class BTMainRefs
{
    public AssetId<BehaviourTree> BTAssetRef;
    public AssetId<BlackboardLayout> blackboardInitializer;
    public AssetId<AIConfig> AIConfig;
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
