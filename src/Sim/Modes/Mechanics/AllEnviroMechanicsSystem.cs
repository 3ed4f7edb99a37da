/*
 * Hands each enviro mechanic to the rule registered for its kind. Mechanics are set up through
 * OnCreated from three sides: those present at the start, those a reloaded map brings, and
 * explosives when their component is added. After that, signals about heroes and hits arrive here,
 * GetSystem picks the rule by id, and the rule is called only if it implements the matching
 * interface. Four kinds are also updated every tick.
 */
namespace Cairnfall.Sim;

/// <summary>Runs the rule of each trap, explosive and breakable thing.</summary>
public sealed class AllEnviroMechanicsSystem : AllSubSystems<EnviroMechanic>,
    ISignalHeroTriggeredEnviroMechanicEnter, ISignalHeroTriggeredEnviroMechanicExit, ISignalEnviroMechanicReceivedDamage,
    ISignalDynamicMapReloaded, IComponentAdded<ExplosiveObject>
{
    /// <summary>
    /// One rule object serves all mechanics of its kind, so whatever differs between two of them
    /// must be kept in their components and not in the rule.
    /// </summary>
    private readonly Dictionary<EnviroMechanicId, ISubSystem<EnviroMechanic>> rules = new()
    {
        [EnviroMechanicId.Spikes] = new SpikesSystem(),
        [EnviroMechanicId.Lava] = new LavaSystem(),
        [EnviroMechanicId.ExplosiveBarrel] = new ExplosiveBarrelSystem(),
        [EnviroMechanicId.ExplosiveCrate] = new ExplosiveCrateSystem(),
        [EnviroMechanicId.ExplosiveBomb] = new ExplosiveBombSystem(),
        [EnviroMechanicId.UniversalDestructible] = new UniversalDestructibleSystem(),
        [EnviroMechanicId.GuidanceEnviro] = new GuidanceEnviroSystem(),
        [EnviroMechanicId.Saw] = new SawSystem(),
        [EnviroMechanicId.CapturePoint] = new CapturePointSystem(),
        [EnviroMechanicId.DummyObject] = new DummyObjectSystem(),
    };

    /// <summary>
    /// Mechanics are not characters, so they must not be filtered by whether a character is alive.
    /// </summary>
    protected override bool FilterOnAliveCharactersOnly => false;

    /// <summary>The other kinds only react to hits and contacts.</summary>
    protected override bool ShouldUpdateThisComponent(Frame frame, EntityHandle entity, ref EnviroMechanic mechanic) =>
        mechanic.enviroMechanicId
            is EnviroMechanicId.Spikes or EnviroMechanicId.Lava or EnviroMechanicId.Saw or EnviroMechanicId.CapturePoint;

    /// <summary>
    /// An id without a rule gives a logged error and null. The signal handlers below then do
    /// nothing for it, because null matches no interface.
    /// </summary>
    protected override ISubSystem<EnviroMechanic>? GetSystem(Frame frame, EntityHandle entity, ref EnviroMechanic mechanic)
    {
        if (rules.TryGetValue(mechanic.enviroMechanicId, out var rule))
            return rule;
        SimLog.LogError(frame, $"[AllEnviroMechanicsSystem] Missing system for enviro mechanic '{mechanic.enviroMechanicId}'.");
        return null;
    }

    public override void OnInit(Frame frame)
    {
        foreach (var mechanic in frame.Each<EnviroMechanic>())
            OnCreated(frame, mechanic.Entity);
    }

    /// <summary>
    /// Covers only the entities that this reload created; OnInit has run before they exist.
    /// </summary>
    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap)
    {
        foreach (var entity in frame.JexResolveHashSet(dynamicMap.createdMapEntities))
            OnCreated(frame, entity);
    }

    /// <summary>Bombs are made during the match. Their template lists EnviroMechanic before ExplosiveObject.</summary>
    public void OnAdded(Frame frame, EntityHandle entity, ref ExplosiveObject explosive)
    {
        // Only reports the missing rule. An entity without EnviroMechanic passes this test
        // silently, and OnCreated is called in either case.
        if (frame.TryGet<EnviroMechanic>(entity, out var mechanic) && !rules.ContainsKey(mechanic.Value.enviroMechanicId))
            SimLog.LogError($"Explosive Sub system is null. EntityRef:{entity} Type:{nameof(EnviroMechanic)}");
        OnCreated(frame, entity);
    }

    public void HeroTriggeredEnviroMechanicEnter(
        Frame frame, EntityHandle heroRef, EntityHandle enviroMechanicRef, ref EnviroMechanic enviroMechanic)
    {
        if (GetSystem(frame, enviroMechanicRef, ref enviroMechanic) is IHeroTriggeredEnviroMechanicEnter rule)
            rule.HeroTriggeredEnviroMechanicEnter(frame, heroRef, enviroMechanicRef);
    }

    public void HeroTriggeredEnviroMechanicExit(
        Frame frame, EntityHandle heroRef, EntityHandle enviroMechanicRef, ref EnviroMechanic enviroMechanic)
    {
        // A rule that lacks the interface ignores the signal. GuidanceEnviroSystem, for one, has
        // the exit interface and not the enter one, so a torch row answers only when a hero
        // leaves.
        if (GetSystem(frame, enviroMechanicRef, ref enviroMechanic) is IHeroTriggeredEnviroMechanicExit rule)
            rule.HeroTriggeredEnviroMechanicExit(frame, heroRef, enviroMechanicRef);
    }

    public void EnviroMechanicReceivedDamage(
        Frame frame, EntityHandle entity, ref EnviroMechanic enviroMechanic, Fixed damage, DamageDetails damageDetails)
    {
        // Explosives are set off here because the barrel, crate and bomb rules have no damage
        // interface of their own. The size of the hit does not matter, and further hits are
        // ignored once the fuse burns.
        if (frame.TryGet<ExplosiveObject>(entity, out var explosive))
            explosive.Value.TriggerExplosion(frame, entity);
        if (GetSystem(frame, entity, ref enviroMechanic) is IEnviroMechanicReceivedDamage rule)
            rule.OnDamageReceived(frame, entity, damage, damageDetails);
        // Comes after the rule and for every hit, even one with which UniversalDestructibleSystem
        // has just destroyed the entity.
        frame.Events.EnviroMechanicReceivedDamage(entity);
    }
}
