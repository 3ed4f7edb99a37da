namespace Cairnfall.Engine;

/// <summary>The systems of a match in tick order: the order of everything that happens in a tick.</summary>
public sealed class SystemList
{
    private readonly SimSystem[] systems;
    private object?[] answers = [];

    public SystemList(SimSystem[] systems)
    {
        if (systems.Length > BitSet1024.Capacity)
            throw new ArgumentException($"{systems.Length} systems; a frame keeps the state of {BitSet1024.Capacity}");
        this.systems = systems;
    }

    public int Count => systems.Length;
    public SimSystem this[int index] => systems[index];

    /// <summary>The first system of exactly this type, or -1.</summary>
    public int IndexOf(Type type) => Array.FindIndex(systems, system => system.GetType() == type);

    /// <summary>The systems that implement T, with their indexes in the list. Cached per match.</summary>
    internal Answer<T>[] Answering<T>() where T : class
    {
        var kind = AnswerKind<T>.Index;
        if (kind < answers.Length && answers[kind] is { } known)
            return (Answer<T>[])known;
        return Collect<T>(kind);
    }

    private Answer<T>[] Collect<T>(int kind) where T : class
    {
        var count = 0;
        foreach (var system in systems)
            count += system is T ? 1 : 0;
        var found = count == 0 ? [] : new Answer<T>[count];
        for (var i = systems.Length - 1; count > 0; i--)
        {
            if (systems[i] is T answering)
                found[--count] = new Answer<T>(i, answering);
        }
        if (kind >= answers.Length)
            Array.Resize(ref answers, kind + 64);
        answers[kind] = found;
        return found;
    }
}

internal readonly record struct Answer<T>(int Index, T System);

/// <summary>Gives each listener interface a process-wide index.</summary>
internal static class AnswerKind
{
    private static int count;

    public static int Next() => Interlocked.Increment(ref count) - 1;
}

internal static class AnswerKind<T>
{
    public static readonly int Index = AnswerKind.Next();
}

/// <summary>Enumerates the systems that implement T and are enabled when their turn comes.</summary>
public ref struct Answers<T>(Frame frame) where T : class
{
    private readonly Answer<T>[] answers = frame.Match.Systems.Answering<T>();
    private int next;

    public readonly Answers<T> GetEnumerator() => this;
    public readonly T Current => answers[next - 1].System;

    public bool MoveNext()
    {
        while (next < answers.Length)
        {
            if (frame.IsSystemEnabled(answers[next++].Index))
                return true;
        }
        return false;
    }
}
