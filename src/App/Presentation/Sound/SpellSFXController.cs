using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// What a spell left in the world is heard each time it hurts.
public sealed class SpellSFXController : SFXController<SpellEffect>
{
    protected override void SubscribeSimulationListeners() => Listen<EventSpellDamageTick>(PlaySFXOnEvent);
}
