namespace Cairnfall.Sim;

/// <summary>Runs the rule of each area's kind.</summary>
public sealed class AllAOESystem : AllSubSystems<AOEComponent>, ISignalAOECreated, IComponentRemoved<AOEComponent>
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

    /// <summary>Without an AOEComponent, no rule would end the damage over time and free its collections.</summary>
    public void OnRemoved(Frame frame, EntityHandle entity, ref AOEComponent area) => frame.Remove<DamageOverTimeAOE>(entity);
}
