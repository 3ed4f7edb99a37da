namespace Cairnfall.Sim;

/// Runs the rule of each trap, explosive and breakable thing.
public sealed class AllEnviroMechanicsSystem : AllSubSystems<EnviroMechanic>,
    ISignalHeroTriggeredEnviroMechanicEnter, ISignalHeroTriggeredEnviroMechanicExit, ISignalEnviroMechanicReceivedDamage,
    ISignalDynamicMapReloaded, IComponentAdded<ExplosiveObject>
{
    private readonly Dictionary<EnviroMechanicId, ISubSystem<EnviroMechanic>> rules = new()
    {
        [EnviroMechanicId.UniversalDestructible] = new UniversalDestructibleSystem(),
        [EnviroMechanicId.DummyObject] = new DummyObjectSystem(),
    };

    protected override bool FilterOnAliveCharactersOnly => false;

    /// Destructibles need no update; they only react to hits.
    protected override bool ShouldUpdateThisComponent(Frame frame, EntityHandle entity, ref EnviroMechanic mechanic) =>
        mechanic.enviroMechanicId
            is EnviroMechanicId.Spikes or EnviroMechanicId.Lava or EnviroMechanicId.Saw or EnviroMechanicId.CapturePoint;

    protected override ISubSystem<EnviroMechanic>? GetSystem(Frame frame, EntityHandle entity, ref EnviroMechanic mechanic)
    {
        if (rules.TryGetValue(mechanic.enviroMechanicId, out var rule))
            return rule;
        SimLog.LogError(frame, $"[AllEnviroMechanicsSystem] Missing system for enviro mechanic '{mechanic.enviroMechanicId}'.");
        return null;
    }

    public void HeroTriggeredEnviroMechanicEnter(
        Frame frame, EntityHandle heroRef, EntityHandle enviroMechanicRef, ref EnviroMechanic enviroMechanic) { }

    public void HeroTriggeredEnviroMechanicExit(
        Frame frame, EntityHandle heroRef, EntityHandle enviroMechanicRef, ref EnviroMechanic enviroMechanic) { }

    public void EnviroMechanicReceivedDamage(
        Frame frame, EntityHandle entity, ref EnviroMechanic enviroMechanic, Fixed damage, DamageDetails damageDetails)
    {
        if (GetSystem(frame, entity, ref enviroMechanic) is IEnviroMechanicReceivedDamage rule)
            rule.OnDamageReceived(frame, entity, damage, damageDetails);
        frame.Events.EnviroMechanicReceivedDamage(entity);
    }

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref ExplosiveObject explosive) { }
}
