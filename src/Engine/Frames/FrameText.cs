/*
 * Collects indented lines in one buffer, which ToString returns. Open writes a title and indents
 * what follows until the matching Close, so calls must pair up. Items resolves a collection and
 * hands each item to a print delegate, which writes back into the same text.
 */
using System.Text;

namespace Cairnfall.Engine;

public delegate void PrintAction<T>(Frame frame, ref T value, FrameText text);
public delegate void PrintItemAction<T>(Frame frame, string name, ref T item, FrameText text);

/// <summary>Builds the text dump of a frame.</summary>
public sealed class FrameText
{
    private readonly StringBuilder text = new();
    /// <summary>
    /// Must not fall below zero, or the next Line throws on a negative repeat count. Each level
    /// adds two spaces.
    /// </summary>
    private int depth;

    /// <summary>
    /// The line break is a fixed character because Frame.Compare splits the text at it.
    /// </summary>
    public void Line(string line) => text.Append(' ', depth * 2).Append(line).Append('\n');
    public void Field(string name, object? value) => Line($"{name}: {value}");

    // These print collections on the frame's heap. Generated code supplies the printing of one item.
    public void Items<T>(Frame frame, string name, FrameListPtr<T> list, PrintItemAction<T> print) where T : unmanaged
    {
        Open(name);
        var i = 0;
        foreach (ref var item in frame.Resolve(list))
            print(frame, $"[{i++}]", ref item, this);
        Close();
    }

    public void Items<T>(Frame frame, string name, FrameHashSetPtr<T> set, PrintItemAction<T> print) where T : unmanaged
    {
        Open(name);
        foreach (var item in frame.Resolve(set))
        {
            // A foreach variable cannot be passed by ref, so the delegate gets a copy and cannot
            // alter the set's item.
            var copy = item;
            print(frame, "-", ref copy, this);
        }
        Close();
    }

    public void Items<TKey, T>(Frame frame, string name, FrameDictionaryPtr<TKey, T> dictionary, PrintItemAction<T> print)
        where TKey : unmanaged where T : unmanaged
    {
        Open(name);
        foreach (var entry in frame.Resolve(dictionary))
            print(frame, $"[{entry.Key}]", ref entry.Value, this);
        Close();
    }

    public void Open(string title)
    {
        Line(title);
        depth++;
    }

    public void Close() => depth--;

    public override string ToString() => text.ToString();
}
