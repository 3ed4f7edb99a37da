namespace Cairnfall.Sim;

/// Plays a hero in the place of a human.
public struct Bot : IComponent
{
    /// What the bot presses in this tick.
    public InputData botInput;
    public SimRandom rng;
    public AssetId<BotConfig> botConfig;

    /// It thinks of two things at once: where to go, and what to attack. The other tree is that of the entity.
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

    /// Until the emoji in the queue is shown.
    public Timer emojiDelayTimer;
    public EmojiId emojiInQueue;

    /// Until the bot may show one for no reason.
    public Timer emojiInRandomMomentTimer;
}
