namespace Cairnfall.Engine;

/// <summary>The arguments of a tree's update: the frame, the entity, its agent and its blackboard.</summary>
public readonly ref struct TreeUpdate
{
    public readonly ref BehaviourTreeAgent Agent;
    public readonly ref Blackboard Blackboard;

    /// <summary>One bit for each entry of the blackboard.</summary>
    private readonly ref ulong triggered;

    internal TreeUpdate(Frame frame, EntityHandle entity, ref BehaviourTreeAgent agent, ref Blackboard blackboard, ref ulong triggered)
    {
        Frame = frame;
        Entity = entity;
        Agent = ref agent;
        Blackboard = ref blackboard;
        this.triggered = ref triggered;
    }

    public Frame Frame { get; }
    public EntityHandle Entity { get; }

    public T Get<T>(BlackboardKey<T> key) where T : unmanaged => Blackboard.Get(Frame, key);

    /// <summary>Sets an entry without re-testing the conditions that watch it.</summary>
    public bool Set<T>(BlackboardKey<T> key, T value) where T : unmanaged => Blackboard.Set(Frame, key, value);

    /// <summary>Sets an entry and has the conditions that watch it tested.</summary>
    public void Announce<T>(BlackboardKey<T> key, T value) where T : unmanaged
    {
        if (Set(key, value))
            Trigger(key);
    }

    /// <summary>Tests the conditions that watch the entry, as soon as the service or leaf is done.</summary>
    public void Trigger(BlackboardKey key)
    {
        var entry = Blackboard.NumberOf(Frame, key);
        if (entry >= 0)
            triggered |= 1UL << entry;
    }

    internal bool IsTriggered(BlackboardKey[] keys)
    {
        foreach (var key in keys)
        {
            var entry = Blackboard.NumberOf(Frame, key);
            if (entry >= 0 && (triggered >> entry & 1) != 0)
                return true;
        }
        return false;
    }

    internal bool HasTriggers => triggered != 0;

    internal void ClearTriggers() => triggered = 0;
}
