namespace Cairnfall.Sim;

/// Brings bots into the match and makes their choices.
public sealed class BotSystem : TickSystem, ISignalHeroKilled, ISignalCurrentLockedAreaFinished, ISignalPerksReadyToPick
{
    public override void Update(Frame frame) { }

    public void HeroKilled(Frame frame, EntityHandle heroRef) { }

    public void CurrentLockedAreaFinished(Frame frame) { }

    public void PerksReadyToPick(Frame frame, EntityHandle entityRef) { }
}
