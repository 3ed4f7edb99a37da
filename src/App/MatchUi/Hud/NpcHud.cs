using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

public sealed class NpcHudView(SceneObject container) : HudView(container);

public sealed class AllyNpcHudView(SceneObject container) : HudView(container);

/// <summary>Refreshes an enemy's HUD when it is taken from the pool, since its config may have changed.</summary>
public sealed class NpcHudMediator : KelMediator<NpcHudView>
{
    public override void OnRegister() => view.EntityRefProxy.GetValue(entity =>
    {
        SimulationEventDispatcher.AddListener<EventEntityTakenFromPool>(entity, Refresh);
        SimulationEventDispatcher.AddListener<EventNpcAttackWarning>(entity, BringToFront);
    });

    public override void OnRemove()
    {
        if (!view.EntityRefProxy.HasValue)
            return;
        SimulationEventDispatcher.RemoveListener<EventEntityTakenFromPool>(view.EntityRefProxy.ValueUnsafe, Refresh);
        SimulationEventDispatcher.RemoveListener<EventNpcAttackWarning>(view.EntityRefProxy.ValueUnsafe, BringToFront);
    }

    /// <summary>An attacking enemy's HUD lies over those of the other enemies.</summary>
    private void BringToFront(EventNpcAttackWarning warning) => view.Object.SiblingIndex = int.MaxValue;

    private void Refresh(EventEntityTakenFromPool taken) => view.Object.Active = KelSimulation.Frame is { } frame
        && frame.TryGet<Npc>(taken.objectRef, out var npc) && frame.Find(npc.Value.npcConfig) is { showHUD: true };
}
