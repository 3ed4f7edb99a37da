namespace Cairnfall.Sim;

/// <summary>Chooses a perk for players who take too long.</summary>
public sealed class HeroPerksSystem : TickSystem
{
    /// <summary>A hero cannot walk while choosing at an altar, so the choice always ends when its time is over.</summary>
    public override void Update(Frame frame)
    {
        foreach (var (entity, perks) in frame.Each<HeroPerksComponent>())
        {
            if (!perks.Value.maxTimeToPickPerk.IsCountingCompleted(frame))
                continue;
            perks.Value.PickRandomPerk(frame);
            if (frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
                modifiers.Value.DeactivateModifierManually(frame, ModifierType.SteeringDisabled);
        }
    }
}
