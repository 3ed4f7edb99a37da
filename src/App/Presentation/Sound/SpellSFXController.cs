using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Plays a spell effect's sound on each damage tick.</summary>
public sealed class SpellSFXController : SFXController<SpellEffect>
{
    protected override void SubscribeSimulationListeners() => Listen<EventSpellDamageTick>(PlaySFXOnEvent);
}
