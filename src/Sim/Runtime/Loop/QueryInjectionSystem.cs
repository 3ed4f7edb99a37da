namespace Cairnfall.Sim;

/// <summary>Calls the rules that file physics queries, right before the physics step. Disabled systems are called too.</summary>
public sealed class QueryInjectionSystem(IPrePhysicsUpdate[] systems) : TickSystem
{
    public override void Update(Frame frame)
    {
        foreach (var system in systems)
            system.PrePhysicsUpdate(frame);
    }
}
