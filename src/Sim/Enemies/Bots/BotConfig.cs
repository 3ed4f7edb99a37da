namespace Cairnfall.Sim;

public enum BotBtTypes { None = 0, Movement = 1, Attack = 2 }

public sealed class BotConfig : ConfigAsset
{
    public BTMainRefs movement = new();
    public BTMainRefs attack = new();
    public AssetId<NavAgentConfig> navMeshAgentConfig;

    /// <summary>Seconds before a bot picks a perk.</summary>
    public FixedMinMax choosePerkDelay = new();

    /// <summary>With this many enemies around, a spell is fully worth its cooldown.</summary>
    public int npcCountForMaxSpellProfitability;

    /// <summary>Ticks by which moving dangers are looked ahead.</summary>
    public int dynamicDamagePredictionFactor;

    /// <summary>Factor on the sight of a bot in a locked area.</summary>
    public Fixed visionModifierInLA;

    /// <summary>Offset from the gate that a bot hurries to.</summary>
    public FixedVec3 rushTargetOffset;

    /// <summary>The tree that developers debug; it becomes the entity's own tree.</summary>
    public BotBtTypes debugTree;
    public EmojiConfigData emojiConfigData = new();

    public BotBehaviorTrees GetBehaviourTrees() =>
        debugTree == BotBtTypes.Attack ? new(attack, movement) : new(movement, attack);
}

public readonly record struct BotBehaviorTrees(BTMainRefs primeBt, BTMainRefs additionalBt);

/// <summary>A behaviour tree with its blackboard layout and settings.</summary>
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
    /// <summary>From 0 to 1.</summary>
    public Fixed chance;

    /// <summary>In seconds.</summary>
    public FixedMinMax delay = new();
}
