using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Shows EventStagger and EventElectricElementalHit on an enemy. Add it beside the enemy's animation data provider.</summary>
public sealed class NpcReactionView : SimulationView<Npc>
{
    private NPCAnimationController? AnimationController => field ??= Object.GetFirstBelow<NPCAnimationController>();
    private NPCEffectsController? Effects => field ??= Object.GetFirstBelow<NPCEffectsController>();

    protected override void Initialize(Npc component) { }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventStagger>(HandleStagger);
        Listen<EventElectricElementalHit>(HandleElectricHit);
    }

    private void HandleStagger(EventStagger stagger)
    {
        AnimationController?.TriggerStagger();
        Effects?.Stagger();
    }

    private void HandleElectricHit(EventElectricElementalHit hit)
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<ElectricElemental>(EntityRef, out var electric))
            return;
        foreach (ref readonly var target in frame.JexResolveList(electric.Value.targetsPos))
            Effects?.ElectricHit(target.ToStage());
    }
}
