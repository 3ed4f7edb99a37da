using System.Text;

namespace Cairnfall.Engine;

/// Collects the readable form of a frame.
public sealed class FrameText
{
    private readonly StringBuilder text = new();
    private int depth;

    public void Line(string line) => text.Append(' ', depth * 2).Append(line).Append('\n');
    public void Field(string name, object? value) => Line($"{name}: {value}");

    public void Open(string title)
    {
        Line(title);
        depth++;
    }

    public void Close() => depth--;

    public override string ToString() => text.ToString();
}
