namespace Cairnfall.Sim;

/// Runs the rule of each area's kind.
public sealed class AllAOESystem : AllSubSystems<AOEComponent>, ISignalAOECreated, IComponentRemoved<AOEComponent>
{
    protected override bool FilterOnAliveCharactersOnly => false;

    protected override ISubSystem<AOEComponent>? GetSystem(Frame frame, EntityHandle entity, ref AOEComponent component) => null;

    public void AOECreated(Frame frame, EntityHandle invokerEntity) { }

    public void OnRemoved(Frame frame, EntityHandle entity, ref AOEComponent area) { }
}
