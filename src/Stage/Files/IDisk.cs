namespace Cairnfall.Stage;

/// The disk operations that a FileStore needs. Each may fail, or be the last before a power loss.
public interface IDisk
{
    /// Null if there is no such file.
    byte[]? Read(string name);

    /// Returns when the content has reached the disk.
    void Write(string name, ReadOnlySpan<byte> content);

    /// Atomic: readers see the old or the new file, nothing in between.
    void Replace(string name, string by);

    /// For logs: an interruption may leave half of the addition.
    void Append(string name, ReadOnlySpan<byte> content) => Write(name, [.. Read(name) ?? [], .. content]);
}
