/*
 * Drives each bot from tick to tick and reacts to three signals. Update first creates the bots
 * whose join time has passed, then lets living bots pick perks and step aside, and runs the emoji
 * state of all bots. The signal handlers act through state kept in the Bot component: a timer for
 * the perk choice and emojiData for emojis, which later updates read.
 */
namespace Cairnfall.Sim;

/// <summary>Brings bots into the match and makes their choices.</summary>
public sealed class BotSystem : TickSystem, ISignalHeroKilled, ISignalCurrentLockedAreaFinished, ISignalPerksReadyToPick
{
    public override void Update(Frame frame)
    {
        JoinBotsWithDelay(frame);
        foreach (var (entity, bot) in frame.Each<Bot>())
        {
            if (frame.HasNot<DeadObject>(entity))
            {
                PickPerkIfNeeded(frame, ref bot.Value, entity);
                ElbowRoom.StepAside(frame, entity);
            }
            // This stands outside the check for death, so an emoji queued by HeroKilled can still
            // appear while the bot is dead.
            bot.Value.emojiData.UpdateEmoji(frame, entity, bot.Value.GetConfig(frame).emojiConfigData);
        }
    }

    public void HeroKilled(Frame frame, EntityHandle heroRef)
    {
        if (frame.TryGet<Bot>(heroRef, out var bot))
            bot.Value.emojiData.OnHeroKilled(frame, bot.Value.GetConfig(frame).emojiConfigData);
    }

    public void CurrentLockedAreaFinished(Frame frame)
    {
        foreach (var bot in frame.FilterAlive<Bot>())
            bot.Value.emojiData.OnCurrentLockedAreaFinished(frame, bot.Value.GetConfig(frame).emojiConfigData);
    }

    /// <summary>A bot seems to think about its offer for a moment.</summary>
    public void PerksReadyToPick(Frame frame, EntityHandle entityRef)
    {
        // Without a config the timer is not started here, and PickPerkIfNeeded picks only once it
        // has run out.
        if (frame.TryGet<Bot>(entityRef, out var bot) && frame.Find(bot.Value.botConfig) is { choosePerkDelay: var delay })
            bot.Value.pickPerkDelayTimer.SetAndStartTimer(frame, bot.Value.rng.NextFixed(delay.min, delay.max));
    }

    /// <summary>A bot whose creation fails is not tried again.</summary>
    private static void JoinBotsWithDelay(Frame frame)
    {
        var setups = frame.RuntimeConfig.bots;
        for (var index = 0; index < setups.Length; index++)
        {
            var bit = 1 << index;
            // The comparison is strict for the join: a delay of 5 is still skipped at time 5 and
            // passes at the first tick after it. Each setup has its own bit, 8 for index 3, and
            // the int shift gives distinct bits for indexes 0 to 31.
            if ((frame.Global.whichBotWasCreatedMask & bit) != 0 || setups[index].joinDelay >= frame.Global.simulationTime)
                continue;
            frame.Global.whichBotWasCreatedMask |= bit;
            BotFactory.CreateBot(frame, setups[index]);
        }
    }

    private static void PickPerkIfNeeded(Frame frame, ref Bot bot, EntityHandle entity)
    {
        if (!bot.pickPerkDelayTimer.IsCountingCompleted(frame) || !frame.TryGet<HeroPerksComponent>(entity, out var perks))
            return;
        var perkId = perks.Value.PickRandomPerk(frame);
        SimLog.Log(frame, $"Bot with entiryRef '{entity}' pick perk '{perkId}'");
        // A timer left completed would pass the test above again and pick once more in the next
        // tick.
        bot.pickPerkDelayTimer.StopTimer();
        if (frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            modifiers.Value.DeactivateModifierManually(frame, ModifierType.SteeringDisabled);
    }
}
