/*
 * Finds entities by intersecting the member sets of one to four component types, then hands them
 * out slot by slot. SlotWalk does the bit work on type numbers; the generic walks wrap it, supply
 * the numbers from ComponentType and build component references in Current. The intersection is a
 * copy made at construction and fixes who can be visited, while live bit sets are read again at
 * each step to drop those that have changed since. Exclusions belong before the loop, because
 * foreach runs on a copy of the walk.
 */
using System.Numerics;

namespace Cairnfall.Engine;

/// <summary>
/// Iterates the entities that hold some component types, in ascending slot order. An entity that was a member when the walk began
/// and still is at its turn is visited once; one that joined later is not.
/// </summary>
public unsafe struct SlotWalk
{
    // PERF: membership is checked at every step, so the walk keeps pointers to the bit sets.
    private readonly ulong* first, second, third, fourth;
    private readonly Frame frame;
    /// <summary>
    /// Null means that nothing is left out. These are tested only at each step and never narrow the
    /// copied members.
    /// </summary>
    private ulong* excluded, alsoExcluded;
    private SlotSet members;
    /// <summary>
    /// The bits of the current word that have not had their turn yet.
    /// </summary>
    private ulong rest;
    private int word;

    internal SlotWalk(Frame frame, int first, int second = -1, int third = -1, int fourth = -1)
    {
        this.frame = frame;
        this.first = frame.Holders(first);
        // This has to come before the Narrow calls, which cut the copy down to the slots that the
        // other types share.
        members = frame.Members(first);
        this.second = Narrow(second);
        this.third = Narrow(third);
        this.fourth = Narrow(fourth);
        // MoveNext increments before it reads, and rest starts at 0, so the first call loads word
        // 0.
        word = -1;
    }

    internal int Slot { get; private set; }

    internal void Exclude(int type)
    {
        if (alsoExcluded != null)
            throw new InvalidOperationException("A walk can leave out two component types at most.");
        // The earlier exclusion moves over to make room, so a third call finds alsoExcluded set
        // and throws.
        alsoExcluded = excluded;
        excluded = frame.Holders(type);
    }

    private ulong* Narrow(int type)
    {
        // A negative number stands for an unused type; the null it yields makes StillCounts skip
        // that test.
        if (type < 0)
            return null;
        var holders = frame.Holders(type);
        for (var w = 0; w < SlotSet.Words; w++)
            members[w] &= holders[w];
        return holders;
    }

    internal bool MoveNext()
    {
        while (true)
        {
            while (rest == 0)
            {
                if (++word == SlotSet.Words)
                    return false;
                rest = members[word];
            }
            // Isolates the lowest set bit: for rest 1100 in binary this gives 0100, and the XOR
            // below leaves 1000 for the next turn.
            var bit = rest & (~rest + 1);
            rest ^= bit;
            // The loop body may have removed a component, or added an excluded one, since the
            // members were copied.
            if (!StillCounts(bit))
                continue;
            Slot = word * 64 + BitOperations.TrailingZeroCount(bit);
            return true;
        }
    }

    private readonly bool StillCounts(ulong bit) =>
        (first[word] & bit) != 0
        && (second == null || (second[word] & bit) != 0)
        && (third == null || (third[word] & bit) != 0)
        && (fourth == null || (fourth[word] & bit) != 0)
        && (excluded == null || (excluded[word] & bit) == 0)
        && (alsoExcluded == null || (alsoExcluded[word] & bit) == 0);
}

public ref struct Walk<T>(Frame frame) where T : unmanaged, IComponent
{
    private SlotWalk walk = new(frame, ComponentType<T>.Place);

    public Walk<T> Without<X>() where X : unmanaged, IComponent
    {
        walk.Exclude(ComponentType<X>.Place);
        // The copy returned carries the exclusion, so calls can be chained straight into foreach.
        return this;
    }

    /// <summary>
    /// The enumerator is a copy, so foreach leaves the position of the original walk unchanged.
    /// </summary>
    public readonly Walk<T> GetEnumerator() => this;
    public bool MoveNext() => walk.MoveNext();
    public readonly Ref<T> Current => frame.At<T>(walk.Slot);
}

public ref struct Walk<T1, T2>(Frame frame) where T1 : unmanaged, IComponent where T2 : unmanaged, IComponent
{
    private SlotWalk walk = new(frame, ComponentType<T1>.Place, ComponentType<T2>.Place);

    public Walk<T1, T2> Without<X>() where X : unmanaged, IComponent
    {
        walk.Exclude(ComponentType<X>.Place);
        return this;
    }

    public readonly Walk<T1, T2> GetEnumerator() => this;
    public bool MoveNext() => walk.MoveNext();
    public readonly (EntityHandle Entity, Ref<T1>, Ref<T2>) Current
    {
        get
        {
            // The entity is looked up once and then serves each component reference as well as the
            // tuple.
            var entity = frame.EntityAt(walk.Slot);
            return (entity, frame.At<T1>(entity), frame.At<T2>(entity));
        }
    }
}

public ref struct Walk<T1, T2, T3>(Frame frame)
    where T1 : unmanaged, IComponent where T2 : unmanaged, IComponent where T3 : unmanaged, IComponent
{
    private SlotWalk walk = new(frame, ComponentType<T1>.Place, ComponentType<T2>.Place, ComponentType<T3>.Place);

    public Walk<T1, T2, T3> Without<X>() where X : unmanaged, IComponent
    {
        walk.Exclude(ComponentType<X>.Place);
        return this;
    }

    public readonly Walk<T1, T2, T3> GetEnumerator() => this;
    public bool MoveNext() => walk.MoveNext();
    public readonly (EntityHandle Entity, Ref<T1>, Ref<T2>, Ref<T3>) Current
    {
        get
        {
            var entity = frame.EntityAt(walk.Slot);
            return (entity, frame.At<T1>(entity), frame.At<T2>(entity), frame.At<T3>(entity));
        }
    }
}

public ref struct Walk<T1, T2, T3, T4>(Frame frame)
    where T1 : unmanaged, IComponent where T2 : unmanaged, IComponent where T3 : unmanaged, IComponent where T4 : unmanaged, IComponent
{
    /// <summary>
    /// The order of the types sets only the order of the tuple; the intersection is the same either
    /// way.
    /// </summary>
    private SlotWalk walk = new(
        frame, ComponentType<T1>.Place, ComponentType<T2>.Place, ComponentType<T3>.Place, ComponentType<T4>.Place);

    public Walk<T1, T2, T3, T4> Without<X>() where X : unmanaged, IComponent
    {
        walk.Exclude(ComponentType<X>.Place);
        return this;
    }

    public readonly Walk<T1, T2, T3, T4> GetEnumerator() => this;
    public bool MoveNext() => walk.MoveNext();
    public readonly (EntityHandle Entity, Ref<T1>, Ref<T2>, Ref<T3>, Ref<T4>) Current
    {
        get
        {
            var entity = frame.EntityAt(walk.Slot);
            return (entity, frame.At<T1>(entity), frame.At<T2>(entity), frame.At<T3>(entity), frame.At<T4>(entity));
        }
    }
}
