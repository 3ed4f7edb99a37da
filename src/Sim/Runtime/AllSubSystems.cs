namespace Cairnfall.Sim;

/// <summary>The rule of one kind in a family, such as a weapon. One instance serves all entities of the kind and holds no state.</summary>
public interface ISubSystem<T> where T : unmanaged, IComponent
{
    void OnCreated(Frame frame, EntityHandle entity, ref T component);
    void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref T component);
    void Update(Frame frame, EntityHandle entity, ref T component);
}

/// <summary>The dispatcher of a family: iterates the entities with the family's component and calls the rule of each one's kind.</summary>
public abstract class AllSubSystems<T> : TickSystem, IPrePhysicsUpdate where T : unmanaged, IComponent
{
    protected abstract bool FilterOnAliveCharactersOnly { get; }

    protected virtual bool ShouldUpdateThisComponent(Frame frame, EntityHandle entity, ref T component) => true;

    protected abstract ISubSystem<T>? GetSystem(Frame frame, EntityHandle entity, ref T component);

    public override void Update(Frame frame)
    {
        foreach (var member in Members(frame))
            SystemOf(frame, member)?.Update(frame, member.Entity, ref member.Value);
    }

    /// <summary>Runs even while the system itself is disabled.</summary>
    public virtual void PrePhysicsUpdate(Frame frame)
    {
        foreach (var member in Members(frame))
            SystemOf(frame, member)?.PrePhysicsUpdate(frame, member.Entity, ref member.Value);
    }

    /// <summary>Call this from the family's "created" signal.</summary>
    protected void OnCreated(Frame frame, EntityHandle entity)
    {
        if (frame.TryGet<T>(entity, out var member))
            GetSystem(frame, entity, ref member.Value)?.OnCreated(frame, entity, ref member.Value);
    }

    private Walk<T> Members(Frame frame) => FilterOnAliveCharactersOnly ? frame.FilterAlive<T>() : frame.Each<T>();

    private ISubSystem<T>? SystemOf(Frame frame, Ref<T> member)
    {
        if (!ShouldUpdateThisComponent(frame, member.Entity, ref member.Value))
            return null;
        var system = GetSystem(frame, member.Entity, ref member.Value);
        if (system == null)
            SimLog.LogError($"[AllSubSystems] Sub system is null. EntityRef:{member.Entity} Type:{typeof(T).Name}");
        return system;
    }
}
