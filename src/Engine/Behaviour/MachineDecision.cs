/*
 * Supplies the yes-or-no tests that a transition asks before it is taken; the ! operator wraps a
 * test in another that asks it anew each time and inverts its answer.
 */
namespace Cairnfall.Engine;

/// <summary>A condition of a transition between states.</summary>
public abstract class MachineDecision<TContext>
{
    public abstract bool Decide(Frame frame, EntityHandle entity, in TContext context);

    public static MachineDecision<TContext> operator !(MachineDecision<TContext> decision) => new Opposite(decision);

    private sealed class Opposite(MachineDecision<TContext> decision) : MachineDecision<TContext>
    {
        public override bool Decide(Frame frame, EntityHandle entity, in TContext context) => !decision.Decide(frame, entity, context);
    }
}
