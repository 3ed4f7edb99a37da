namespace Cairnfall.Sim;

/// <summary>The rule of one kind of trap or thing. T is the kind's own component, which lies beside EnviroMechanic.</summary>
internal abstract class BaseEnviroMechanicSystem<T> : ISubSystem<EnviroMechanic> where T : unmanaged, IComponent
{
    /// <summary>A mechanic takes the level of the module that it stands in; outside the loaded modules it stays uninitialised.</summary>
    public void OnCreated(Frame frame, EntityHandle entity, ref EnviroMechanic mechanic)
    {
        if (!frame.TryGet<T>(entity, out var own) || !frame.TryGetGlobalMapModuleIndex(entity, out var module))
            return;
        mechanic.moduleIndex = module;
        mechanic.level = frame.GetVariableDifficultyLevel(module);
        Initialize(frame, entity, ref own.Value, mechanic);
    }

    public void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref EnviroMechanic mechanic)
    {
        if (frame.TryGet<T>(entity, out var own) && frame.TryGet<SimTransform>(entity, out var transform))
            AddAttackQuery(frame, entity, transform.Value, ref own.Value);
    }

    public void Update(Frame frame, EntityHandle entity, ref EnviroMechanic mechanic)
    {
        if (frame.TryGet<T>(entity, out var own) && frame.TryGet<SimTransform>(entity, out var transform))
            UpdateEnviroMechanic(frame, entity, ref transform.Value, mechanic, ref own.Value);
    }

    protected virtual void Initialize(Frame frame, EntityHandle entity, ref T own, in EnviroMechanic mechanic) { }

    /// <summary>Runs before the physics step; the answers are read in UpdateEnviroMechanic of the same tick.</summary>
    protected virtual void AddAttackQuery(Frame frame, EntityHandle entity, in SimTransform transform, ref T own) { }

    protected virtual void UpdateEnviroMechanic(
        Frame frame, EntityHandle entity, ref SimTransform transform, in EnviroMechanic mechanic, ref T own) { }

    protected virtual void TryAttack(Frame frame, Attack attack) => attack.Perform(frame);

    /// <summary>The parameters of the mechanic's kind at its level.</summary>
    protected static LevelNumbers NumbersOf(Frame frame, in EnviroMechanic mechanic) =>
        frame.GetEnviroMechanicConfig(mechanic.enviroMechanicId).parameters.At(mechanic.level);
}

/// <summary>A rule that reacts to hits on its mechanic.</summary>
internal interface IEnviroMechanicReceivedDamage
{
    void OnDamageReceived(Frame frame, EntityHandle entity, Fixed damage, DamageDetails damageDetails);
}

/// <summary>A rule that reacts when a hero enters its mechanic's trigger.</summary>
internal interface IHeroTriggeredEnviroMechanicEnter
{
    void HeroTriggeredEnviroMechanicEnter(Frame frame, EntityHandle heroRef, EntityHandle enviroMechanicRef);
}

/// <summary>A rule that reacts when a hero leaves its mechanic's trigger.</summary>
internal interface IHeroTriggeredEnviroMechanicExit
{
    void HeroTriggeredEnviroMechanicExit(Frame frame, EntityHandle heroRef, EntityHandle enviroMechanicRef);
}
