using System.Text;

namespace Cairnfall.Stage;

/// <summary>
/// Files below the data folder. Each write leaves the old or the new content behind, never half of one,
/// and keeps the content before it as a second copy, which reading falls back to.
/// </summary>
public sealed class FileStore(IDisk disk, Log log)
{
    private const string New = ".new";
    private const string Previous = ".old";
    private const string Unreadable = ".unreadable";

    private readonly Lock gate = new();

    /// <summary>Null if there is no such file.</summary>
    public byte[]? Read(string name) => Read(name, static content => content);

    public string? ReadText(string name) => Read(name, Encoding.UTF8.GetString);

    /// <summary>If `read` throws on a damaged file, it is given the previous copy. Null if neither can be read.</summary>
    public T? Read<T>(string name, Func<byte[], T?> read) where T : class
    {
        lock (gate)
        {
            if (TryRead(name, read, out var isDamaged) is { } current)
                return current;
            var previous = TryRead(name + Previous, read, out _);
            // Restore the file; otherwise the next write would keep the damaged one as the previous copy.
            if (previous is not null && isDamaged)
                disk.Replace(name, by: name + Previous);
            return previous;
        }
    }

    /// <summary>The content before the last write; null if there is none or the reader refuses it.</summary>
    public T? ReadPrevious<T>(string name, Func<byte[], T?> read) where T : class
    {
        lock (gate)
            return TryRead(name + Previous, read, out _);
    }

    /// <summary>Throws a FolderException if the file exists but may not be read: it is not damaged and must not be replaced.</summary>
    public void DemandAccess(string name)
    {
        try
        {
            disk.Read(name);
        }
        catch (UnauthorizedAccessException problem)
        {
            throw new FolderException($"The saved game cannot be read: {problem.Message}");
        }
    }

    public void Write(string name, ReadOnlySpan<byte> content)
    {
        lock (gate)
        {
            disk.Write(name + New, content);
            if (disk.Read(name) is { } old)
                disk.Write(name + Previous, old);
            disk.Replace(name, by: name + New);
        }
    }

    public void Write(string name, string text) => Write(name, Encoding.UTF8.GetBytes(text));

    /// <summary>False if the write fails, as on a full disk; the old content is then intact.</summary>
    public bool TryWrite(string name, string text) => TryWrite(name, Encoding.UTF8.GetBytes(text));

    public bool TryWrite(string name, byte[] content) => Try(name, () =>
    {
        Write(name, content);
        return true;
    });

    /// <summary>For logs: adds to the end of a file, without a copy of what was there.</summary>
    public bool TryAppend(string name, string text) => Try(name, () =>
    {
        lock (gate)
            disk.Append(name, Encoding.UTF8.GetBytes(text));
        return true;
    });

    /// <summary>Renames the file, so that a new one can be written and the old one still be recovered. False if there is none.</summary>
    public bool PutAside(string name) => Try(name, () =>
    {
        lock (gate)
        {
            var isThere = disk.Read(name) is not null;
            if (isThere)
                disk.Replace(name + Unreadable, by: name);
            return isThere;
        }
    });

    private bool Try(string name, Func<bool> change)
    {
        try
        {
            return change();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            log.Error($"'{name}' cannot be changed: {exception.Message}");
            return false;
        }
    }

    private T? TryRead<T>(string name, Func<byte[], T?> read, out bool isDamaged) where T : class
    {
        isDamaged = false;
        try
        {
            if (disk.Read(name) is not { } content)
                return null;
            isDamaged = true;
            var value = read(content);
            isDamaged = value is null;
            return value;
        }
        catch (Exception exception)
        {
            log.Warning($"'{name}' cannot be read: {exception.Message}");
            return null;
        }
    }
}
