using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Raises the wake-up event alone, for a graph that has turned its boss already.</summary>
public sealed class BossFinishWakeUp : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) => frame.Events.NpcBossWakeUp(entity);
}
