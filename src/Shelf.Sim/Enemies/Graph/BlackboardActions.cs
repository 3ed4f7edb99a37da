/*
 * Graph actions that change one blackboard entry at each update, either by stepping an integer up
 * or down by one or by storing a number drawn from the entity's own aiRng.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public sealed class IncrementBlackboardInt(BlackboardKey<int> key) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) => BlackboardEntries.Count(frame, entity, key, 1);
}

public sealed class DecrementBlackboardInt(BlackboardKey<int> key) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) => BlackboardEntries.Count(frame, entity, key, -1);
}

/// <summary>Draws even when the entry is missing, so that the random sequence stays the same.</summary>
public sealed class SetRandomNumber(NodeParameter<Fixed> min, NodeParameter<Fixed> max, BlackboardKey<Fixed> key) : MachineAction<AIContext>
{
    /// <summary>
    /// The draw is an argument, so it is evaluated before Write runs and advances aiRng whatever
    /// becomes of the entry.
    /// </summary>
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) =>
        BlackboardEntries.Write(
            "SetRandomNumber", frame, entity, key, mind.Ai.aiRng.NextFixed(min.Of(frame, entity), max.Of(frame, entity)));
}

internal static class BlackboardCounter
{
    extension(BlackboardEntries)
    {
        // Reads the entry, adds `step` and writes the sum back. There is no lower bound: a step of
        // -1 turns 0 into -1.
        public static void Count(Frame frame, EntityHandle entity, BlackboardKey<int> key, int step) =>
            BlackboardEntries.Write("Count", frame, entity, key, BlackboardUtils.Get(frame, entity, key) + step);
    }
}
