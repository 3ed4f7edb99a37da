namespace Cairnfall.Sim;

/// Marks a hero that the computer plays, and holds the bot's state.
public partial struct Bot : IComponent, ICharacterLifecycle
{
    /// What the bot presses in this tick.
    public InputData botInput;
    public SimRandom rng;
    public AssetId<BotConfig> botConfig;

    /// A bot runs two trees, movement and attack. This is the second; the first is the entity's own BehaviourTreeAgent.
    public BT additionalBT;
    public EntityHandle entity;

    /// The tick in which it last chose where to go.
    public int pathfinderFrameNumber;

    /// The tick in which it last chose a skill.
    public int skillSetFrameNumber;

    /// Dangers and walls around the bot, for dashes and escapes.
    public AngleHeatMap safeAreaHeatMap;
    public Timer pickPerkDelayTimer;
    public EmojiData emojiData;

    public readonly BotConfig GetConfig(Frame frame) => frame.Find(botConfig)!;

    public void OnTemporaryDeath(Frame frame, EntityHandle entityRef) => LetGo();
    public void OnPermanentDeath(Frame frame, EntityHandle entityRef) => LetGo();
    public readonly void OnRespawn(Frame frame, EntityHandle entityRef) { }

    /// No press survives into the respawn.
    private void LetGo()
    {
        botInput = default;
        pathfinderFrameNumber = 0;
    }
}

/// A tree with a blackboard of its own.
public partial struct BT
{
    public BehaviourTreeAgent agent;
    public Blackboard blackboard;
}
