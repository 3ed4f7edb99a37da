namespace Cairnfall.Stage;

/// The three things that a file store asks of a disk. Each may fail, or be the last one before the power goes.
public interface IDisk
{
    /// None if there is no such file.
    byte[]? Read(string name);

    /// Returns when the content has reached the disk.
    void Write(string name, ReadOnlySpan<byte> content);

    /// In one step: others see the old or the new file, nothing else.
    void Replace(string name, string by);

    void Delete(string name);
}
