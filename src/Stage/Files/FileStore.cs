namespace Cairnfall.Stage;

/// Files below the data folder. Each write leaves the old or the new content behind, never half of one.
public sealed class FileStore
{
    /// None if there is no such file.
    public byte[]? Read(string name) => throw new NotImplementedException();
    public string? ReadText(string name) => throw new NotImplementedException();
    public void Write(string name, ReadOnlySpan<byte> content) => throw new NotImplementedException();
    public void Write(string name, string text) => throw new NotImplementedException();
    public void Delete(string name) => throw new NotImplementedException();
}
