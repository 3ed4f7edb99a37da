namespace Cairnfall.Sim;

/// Brings bots into the match and makes their choices.
public sealed class BotSystem : TickSystem, ISignalHeroKilled, ISignalCurrentLockedAreaFinished, ISignalPerksReadyToPick
{
    public override void Update(Frame frame)
    {
        foreach (var (entity, bot) in frame.FilterAlive<Bot>())
            PickPerkIfNeeded(frame, ref bot.Value, entity);
    }

    public void HeroKilled(Frame frame, EntityHandle heroRef) { }

    public void CurrentLockedAreaFinished(Frame frame) { }

    /// A bot seems to think about its offer for a moment.
    public void PerksReadyToPick(Frame frame, EntityHandle entityRef)
    {
        if (frame.TryGet<Bot>(entityRef, out var bot) && frame.Find(bot.Value.botConfig) is { choosePerkDelay: var delay })
            bot.Value.pickPerkDelayTimer.SetAndStartTimer(frame, bot.Value.rng.NextFixed(delay.min, delay.max));
    }

    private static void PickPerkIfNeeded(Frame frame, ref Bot bot, EntityHandle entity)
    {
        if (!bot.pickPerkDelayTimer.IsCountingCompleted(frame) || !frame.TryGet<HeroPerksComponent>(entity, out var perks))
            return;
        var perkId = perks.Value.PickRandomPerk(frame);
        SimLog.Log(frame, $"Bot with entiryRef '{entity}' pick perk '{perkId}'");
        bot.pickPerkDelayTimer.StopTimer();
        if (frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            modifiers.Value.DeactivateModifierManually(frame, ModifierType.SteeringDisabled);
    }
}
