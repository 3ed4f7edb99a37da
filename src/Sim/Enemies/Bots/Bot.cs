namespace Cairnfall.Sim;

/// <summary>Marks a hero that the computer plays, and holds the bot's state.</summary>
public partial struct Bot : IComponent, ICharacterLifecycle
{
    /// <summary>What the bot presses in this tick.</summary>
    public InputData botInput;
    public SimRandom rng;
    public AssetId<BotConfig> botConfig;

    /// <summary>A bot runs two trees, movement and attack. This is the second; the first is the entity's own BehaviourTreeAgent.</summary>
    public BT additionalBT;
    public EntityHandle entity;

    /// <summary>The tick in which it last chose where to go.</summary>
    public int pathfinderFrameNumber;

    /// <summary>The tick in which it last chose a skill.</summary>
    public int skillSetFrameNumber;

    /// <summary>Dangers and walls around the bot, for dashes and escapes.</summary>
    public AngleHeatMap safeAreaHeatMap;
    public Timer pickPerkDelayTimer;
    public EmojiData emojiData;

    public readonly BotConfig GetConfig(Frame frame) => frame.Find(botConfig)!;

    public void OnTemporaryDeath(Frame frame, EntityHandle entityRef) => LetGo();
    public void OnPermanentDeath(Frame frame, EntityHandle entityRef) => LetGo();
    public readonly void OnRespawn(Frame frame, EntityHandle entityRef) { }

    /// <summary>No press survives into the respawn.</summary>
    private void LetGo()
    {
        botInput = default;
        pathfinderFrameNumber = 0;
    }
}

/// <summary>A tree with a blackboard of its own.</summary>
public partial struct BT
{
    public BehaviourTreeAgent agent;
    public Blackboard blackboard;
}
