namespace Cairnfall.Sim;

/// The rule of one member of a family: one weapon, one kind of enemy. It serves everybody of its kind and remembers nobody.
public interface ISubSystem<T> where T : unmanaged, IComponent
{
    void OnCreated(Frame frame, EntityHandle entity, ref T component);
    void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref T component);
    void Update(Frame frame, EntityHandle entity, ref T component);
}

/// Runs a family: walks over everybody who holds its component and calls the rule that serves them.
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

    /// Also while the system itself is disabled.
    public virtual void PrePhysicsUpdate(Frame frame)
    {
        foreach (var member in Members(frame))
            SystemOf(frame, member)?.PrePhysicsUpdate(frame, member.Entity, ref member.Value);
    }

    /// For the signal that says that a member was created.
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
