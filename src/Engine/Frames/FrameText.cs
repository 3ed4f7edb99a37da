using System.Text;

namespace Cairnfall.Engine;

public delegate void PrintAction<T>(Frame frame, ref T value, FrameText text);
public delegate void PrintItemAction<T>(Frame frame, string name, ref T item, FrameText text);

/// Collects the readable form of a frame.
public sealed class FrameText
{
    private readonly StringBuilder text = new();
    private int depth;

    public void Line(string line) => text.Append(' ', depth * 2).Append(line).Append('\n');
    public void Field(string name, object? value) => Line($"{name}: {value}");

    // What collections on the frame's heap hold. Generated code says how one item is printed.
    public void Items<T>(Frame frame, string name, FrameListPtr<T> list, PrintItemAction<T> print) where T : unmanaged =>
        Field(name, list.Value);
    public void Items<T>(Frame frame, string name, FrameHashSetPtr<T> set, PrintItemAction<T> print) where T : unmanaged =>
        Field(name, set.Value);
    public void Items<TKey, T>(Frame frame, string name, FrameDictionaryPtr<TKey, T> dictionary, PrintItemAction<T> print)
        where TKey : unmanaged where T : unmanaged => Field(name, dictionary.Value);

    public void Open(string title)
    {
        Line(title);
        depth++;
    }

    public void Close() => depth--;

    public override string ToString() => text.ToString();
}
