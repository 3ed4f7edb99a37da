namespace Cairnfall.Sim;

/// <summary>When a bot shows an emoji: after its death, after a room is won, and now and then. One emoji is queued at a time.</summary>
public partial struct EmojiData
{
    public SimRandom rng;

    /// <summary>Runs until the queued emoji is shown.</summary>
    public Timer emojiDelayTimer;
    public EmojiId emojiInQueue;

    /// <summary>Runs until the bot may show a random emoji.</summary>
    public Timer emojiInRandomMomentTimer;

    private static ReadOnlySpan<EmojiId> Cheers => [EmojiId.Smile, EmojiId.Thumb];

    public readonly bool IsEmojiScheduled => emojiDelayTimer.IsStarted() && emojiInQueue != EmojiId.None;

    public void UpdateEmoji(Frame frame, EntityHandle entity, EmojiConfigData config)
    {
        if (IsAnyEmojiToShow(frame))
            ShowEmoji(frame, entity);
        if (ItsTimeToTryScheduleRandomEmoji(frame))
            TryScheduleRandomEmoji(frame, config.inRandomMoment);
    }

    public void OnHeroKilled(Frame frame, EmojiConfigData config)
    {
        if (Roll(config.afterDeath))
            ScheduleEmoji(frame, EmojiId.Help, config.afterDeath);
    }

    public void OnCurrentLockedAreaFinished(Frame frame, EmojiConfigData config)
    {
        if (Roll(config.afterWinLA))
            ScheduleEmoji(frame, GetRandomEmoji(Cheers), config.afterWinLA);
    }

    private readonly bool IsAnyEmojiToShow(Frame frame) => emojiInQueue != EmojiId.None && emojiDelayTimer.IsCountingCompleted(frame);

    private readonly bool ItsTimeToTryScheduleRandomEmoji(Frame frame) => emojiInRandomMomentTimer.NotStartedOrCompleted(frame);

    private void ShowEmoji(Frame frame, EntityHandle entity)
    {
        frame.Events.EmojiSelected(entity, emojiInQueue);
        emojiInQueue = EmojiId.None;
        emojiDelayTimer.StopTimer();
    }

    /// <summary>The first call only starts the timer.</summary>
    private void TryScheduleRandomEmoji(Frame frame, ChanceWithDelay moment)
    {
        if (emojiInRandomMomentTimer.IsStarted() && Roll(moment))
            ScheduleEmoji(frame, GetRandomEmoji(Cheers), moment);
        emojiInRandomMomentTimer.SetAndStartTimer(frame, rng.NextFixed(moment.delay.min, moment.delay.max));
    }

    private void ScheduleEmoji(Frame frame, EmojiId emoji, ChanceWithDelay occasion)
    {
        emojiDelayTimer.SetAndStartTimer(frame, rng.NextFixed(occasion.delay.min, occasion.delay.max));
        emojiInQueue = emoji;
    }

    private bool Roll(ChanceWithDelay occasion) => !IsEmojiScheduled && rng.Next() < occasion.chance;

    private EmojiId GetRandomEmoji(ReadOnlySpan<EmojiId> emojis) => emojis[rng.NextInt(0, emojis.Length)];
}
