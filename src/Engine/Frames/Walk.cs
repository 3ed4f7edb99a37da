using System.Numerics;
using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// Goes over the entities that hold some types of components, in ascending slot order. Who was a member when
/// the walk began and still is at its turn is visited once; who joined later waits for the next walk.
public unsafe struct SlotWalk
{
    private readonly Frame frame;
    private readonly int first, second, third, fourth;
    private int excluded;
    private SlotSet members;
    private ulong rest;
    private int word;

    internal SlotWalk(Frame frame, int first, int second = -1, int third = -1, int fourth = -1)
    {
        this.frame = frame;
        this.first = first;
        this.second = second;
        this.third = third;
        this.fourth = fourth;
        excluded = -1;
        members = frame.Members(first);
        if (second >= 0)
            Narrow(frame.Members(second));
        if (third >= 0)
            Narrow(frame.Members(third));
        if (fourth >= 0)
            Narrow(frame.Members(fourth));
        word = -1;
    }

    internal int Slot { get; private set; }

    internal void Exclude(int type) => excluded = type;

    private void Narrow(in SlotSet other)
    {
        for (var w = 0; w < SlotSet.Words; w++)
            members[w] &= other[w];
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
            Slot = word * 64 + BitOperations.TrailingZeroCount(rest);
            rest &= rest - 1;
            if (StillCounts(Slot))
                return true;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private readonly bool StillCounts(int slot) =>
        frame.Members(first).Has(slot)
        && (second < 0 || frame.Members(second).Has(slot))
        && (third < 0 || frame.Members(third).Has(slot))
        && (fourth < 0 || frame.Members(fourth).Has(slot))
        && (excluded < 0 || !frame.Members(excluded).Has(slot));
}

public ref struct Walk<T>(Frame frame) where T : unmanaged, IComponent
{
    private SlotWalk walk = new(frame, ComponentType<T>.Place);

    public Walk<T> Without<X>() where X : unmanaged, IComponent
    {
        walk.Exclude(ComponentType<X>.Place);
        return this;
    }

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
