namespace Cairnfall.Sim;

/// Lets the rules file their questions before physics answers them. It asks nobody whether he is enabled.
public sealed class QueryInjectionSystem(IPrePhysicsUpdate[] systems) : TickSystem
{
    public override void Update(Frame frame)
    {
        foreach (var system in systems)
            system.PrePhysicsUpdate(frame);
    }
}
