namespace Cairnfall.Sim;

/// Marks a hero that the computer plays, and holds the bot's state.
public struct Bot : IComponent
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

    /// Danger around the bot.
    public AngleHeatMap safeAreaHeatMap;
    public Timer pickPerkDelayTimer;
    public EmojiData emojiData;
}

/// A tree with a blackboard of its own.
public struct BT
{
    public BehaviourTreeAgent agent;
    public Blackboard blackboard;
}

public struct EmojiData
{
    public SimRandom rng;

    /// Runs until the queued emoji is shown.
    public Timer emojiDelayTimer;
    public EmojiId emojiInQueue;

    /// Runs until the bot may show a random emoji.
    public Timer emojiInRandomMomentTimer;
}
