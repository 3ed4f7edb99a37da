namespace Cairnfall.Sim;

/// Runs the rule of each area's kind.
public sealed class AllAOESystem : AllSubSystems<AOEComponent>,
    ISignalAOECreated, IComponentRemoved<AOEComponent>, IComponentRemoved<DamageOverTimeAOE>
{
    private readonly Dictionary<AOEId, ISubSystem<AOEComponent>> rules = new()
    {
        [AOEId.InstantDamageAOE] = new InstantDamageAOESystem(),
        [AOEId.DamageOverTimeAOE] = new DamageOverTimeAOESystem(),
    };

    protected override bool FilterOnAliveCharactersOnly => false;

    protected override ISubSystem<AOEComponent>? GetSystem(Frame frame, EntityHandle entity, ref AOEComponent area)
    {
        if (!rules.TryGetValue(area.aoeId, out var rule) && area.aoeId != AOEId.None)
            SimLog.LogError($"Missing system for AOE '{area.aoeId}'.");
        return rule;
    }

    public void AOECreated(Frame frame, EntityHandle invokerEntity) => OnCreated(frame, invokerEntity);

    // Either component may be removed first; the collections are freed once.
    public void OnRemoved(Frame frame, EntityHandle entity, ref AOEComponent area)
    {
        if (frame.TryGet<DamageOverTimeAOE>(entity, out var overTime))
            overTime.Value.FreeCollections(frame);
    }

    public void OnRemoved(Frame frame, EntityHandle entity, ref DamageOverTimeAOE area) => area.FreeCollections(frame);
}
