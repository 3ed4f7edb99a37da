/*
 * Keeps each file as a byte array under its exact name, so the content is gone when the object is.
 */
using System.Collections.Concurrent;

namespace Cairnfall.Stage;

/// <summary>An IDisk in memory, for shows without a data folder.</summary>
public sealed class MemoryDisk : IDisk
{
    private readonly ConcurrentDictionary<string, byte[]> files = new();

    public byte[]? Read(string name) => files.GetValueOrDefault(name);
    public void Write(string name, ReadOnlySpan<byte> content) => files[name] = content.ToArray();

    /// <summary>
    /// Moves the content, so `by` no longer exists afterwards; without `by` nothing changes.
    /// </summary>
    public void Replace(string name, string by)
    {
        if (files.TryRemove(by, out var content))
            files[name] = content;
    }
}
