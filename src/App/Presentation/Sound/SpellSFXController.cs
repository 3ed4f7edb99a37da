using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// Plays a spell effect's sound on each damage tick.
public sealed class SpellSFXController : SFXController<SpellEffect>
{
    protected override void SubscribeSimulationListeners() => Listen<EventSpellDamageTick>(PlaySFXOnEvent);
}
