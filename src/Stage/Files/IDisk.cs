namespace Cairnfall.Stage;

/// <summary>The disk operations that a FileStore needs. Each may fail, or be the last before a power loss.</summary>
public interface IDisk
{
    /// <summary>Null if there is no such file.</summary>
    byte[]? Read(string name);

    /// <summary>Returns when the content has reached the disk.</summary>
    void Write(string name, ReadOnlySpan<byte> content);

    /// <summary>Atomic: readers see the old or the new file, nothing in between.</summary>
    void Replace(string name, string by);

    /// <summary>For logs: an interruption may leave half of the addition.</summary>
    void Append(string name, ReadOnlySpan<byte> content) => Write(name, [.. Read(name) ?? [], .. content]);
}
