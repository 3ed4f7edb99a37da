namespace Cairnfall.Engine;

/// One thing that an entity does in a state. It is made once for all entities, so it remembers nothing itself.
public abstract class MachineAction<TContext>
{
    public abstract void Update(Frame frame, EntityHandle entity, in TContext context);
}

/// A question on the way from one state to another.
public abstract class MachineDecision<TContext>
{
    public abstract bool Decide(Frame frame, EntityHandle entity, in TContext context);

    public static MachineDecision<TContext> operator !(MachineDecision<TContext> decision) => new Opposite(decision);

    private sealed class Opposite(MachineDecision<TContext> decision) : MachineDecision<TContext>
    {
        public override bool Decide(Frame frame, EntityHandle entity, in TContext context) => !decision.Decide(frame, entity, context);
    }
}

/// What can happen to a machine from outside, or from one of its own actions. Declared once, as a constant of the game.
public readonly record struct MachineEvent(string Name);
