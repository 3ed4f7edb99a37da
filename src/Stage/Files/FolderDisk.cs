namespace Cairnfall.Stage;

/// <summary>Files below one folder, which is made when it is first written to. Names that lead out of it are refused.</summary>
public sealed class FolderDisk(string folder) : IDisk, IDisposable
{
    private const string LockFile = "lock";

    /// <summary>In milliseconds. On Windows a virus scanner may hold a file for a moment just after it was written.</summary>
    private const int Patience = 200, Pause = 10;

    private readonly string root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;

    private FileStream? claim;

    /// <summary>
    /// Takes the folder for this program alone, until Dispose or the end of the process. Throws a FolderException when another
    /// program has it, or when nothing can be saved there.
    /// </summary>
    public FolderDisk Claim()
    {
        const string trial = "trial";
        try
        {
            Directory.CreateDirectory(root);
            claim = Lock();
            Write(trial, []);
            File.Delete(PathOf(trial));
            return this;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Dispose();
            throw new FolderException($"Nothing can be saved in {folder}: {problem.Message} Name another folder with --data.");
        }
    }

    public void Dispose() => claim?.Dispose();

    public byte[]? Read(string name)
    {
        var path = PathOf(name);
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    }

    public void Write(string name, ReadOnlySpan<byte> content)
    {
        var path = PathOf(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        file.Write(content);
        file.Flush(flushToDisk: true);
    }

    public void Append(string name, ReadOnlySpan<byte> content) => File.AppendAllBytes(PathOf(name), content);

    public void Replace(string name, string by)
    {
        for (var left = Patience; ; left -= Pause)
        {
            try
            {
                File.Move(PathOf(by), PathOf(name), overwrite: true);
                return;
            }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException && left > 0)
            {
                Thread.Sleep(Pause);
            }
        }
    }

    /// <summary>The operating system holds the lock, so a killed program leaves none behind.</summary>
    private FileStream Lock()
    {
        try
        {
            return new FileStream(PathOf(LockFile), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException) when (File.Exists(PathOf(LockFile)))
        {
            throw new FolderException($"The game is already running with {folder}; close it, or name another folder with --data.");
        }
    }

    private string PathOf(string name)
    {
        var path = Path.GetFullPath(name, root);
        if (!path.StartsWith(root, StringComparison.Ordinal) || path.Length == root.Length)
            throw new ArgumentException($"'{name}' is no file below the data folder.", nameof(name));
        return path;
    }
}

/// <summary>The data folder cannot be used. The message is for the player.</summary>
public sealed class FolderException(string message) : Exception(message);
