using System.Collections.Immutable;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Save;

/// <summary>
/// A disk that remembers what lay on it after each step of each write, half-written files included: the power may go at any of them.
/// </summary>
internal sealed class Witness(ImmutableDictionary<string, byte[]> files) : IDisk
{
    public Witness() : this(ImmutableDictionary<string, byte[]>.Empty)
    {
    }

    public List<ImmutableDictionary<string, byte[]>> Moments { get; } = [files];

    public bool IsFull { get; set; }

    private ImmutableDictionary<string, byte[]> Now => Moments[^1];

    public byte[]? Read(string name) => Now.GetValueOrDefault(name);

    public void Write(string name, ReadOnlySpan<byte> content)
    {
        Moments.Add(Now.SetItem(name, content[..(content.Length / 2)].ToArray()));
        if (IsFull)
            throw new IOException("No space left.");
        Moments.Add(Now.SetItem(name, content.ToArray()));
    }

    public void Replace(string name, string by) => Moments.Add(Now.SetItem(name, Now[by]).Remove(by));
}
