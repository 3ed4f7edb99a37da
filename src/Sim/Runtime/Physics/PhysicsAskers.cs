namespace Cairnfall.Sim;

/// <summary>A component that files queries before the physics step and reads the answers after it.</summary>
public interface IAsksPhysics
{
    void PrePhysicsUpdate(Frame frame, EntityHandle entity);
    void PostPhysicsUpdate(Frame frame, EntityHandle entity);
}

/// <summary>Runs the components that ask physics, type by type in the order of the list.</summary>
public abstract class PhysicsAskersSystem(params PhysicsAskers[] types) : TickSystem, IPrePhysicsUpdate
{
    public void PrePhysicsUpdate(Frame frame)
    {
        foreach (var type in types)
            type.Ask(frame);
    }

    public override void Update(Frame frame)
    {
        foreach (var type in types)
            type.ReadAnswers(frame);
    }
}

/// <summary>All components of one type.</summary>
public abstract class PhysicsAskers
{
    internal abstract void Ask(Frame frame);
    internal abstract void ReadAnswers(Frame frame);
}

public sealed class PhysicsAskers<T> : PhysicsAskers where T : unmanaged, IComponent, IAsksPhysics
{
    internal override void Ask(Frame frame)
    {
        foreach (var asker in frame.Each<T>())
            asker.Value.PrePhysicsUpdate(frame, asker.Entity);
    }

    internal override void ReadAnswers(Frame frame)
    {
        foreach (var asker in frame.Each<T>())
            asker.Value.PostPhysicsUpdate(frame, asker.Entity);
    }
}
