using System.Security.Cryptography;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Exactly one of the two is set.
public sealed record StoredFile(string? Md5, Exception? Error);

/// The cloud's file storage.
public interface IFileStorage
{
    /// The name under which a "/"-separated path is stored; null for a path that cannot be stored.
    string? GetReference(string path);

    /// Throws when the upload cannot start.
    void Put(string reference, byte[] content, Action<StoredFile> answer);
}

/// Files below storage/ in the data folder.
public sealed class LocalFileStorage : IFileStorage
{
    public const string Folder = "storage";

    public bool FailsToStart { get; set; }
    public bool FailsToUpload { get; set; }

    /// In seconds.
    public float Delay { get; set; }

    /// Each part keeps its letters, digits, "-", "_" and "."; a part that is then empty or only dots refuses the path.
    public string? GetReference(string path)
    {
        var parts = Array.ConvertAll(path.Split('/'), part => string.Concat(part.Where(IsKept)));
        return parts.Any(part => part.Trim('.').Length == 0) ? null : string.Join('/', parts);
    }

    public void Put(string reference, byte[] content, Action<StoredFile> answer)
    {
        if (FailsToStart)
            throw new InvalidOperationException("The file storage is not available.");
        if (GetReference(reference) != reference)
            throw new ArgumentException($"'{reference}' is no reference of the file storage.", nameof(reference));
        Reply.Later(() => answer(Store(reference, content)), Delay);
    }

    private static bool IsKept(char letter) => char.IsLetterOrDigit(letter) || letter is '-' or '_' or '.';

    private StoredFile Store(string reference, byte[] content)
    {
        if (FailsToUpload)
            return new StoredFile(null, new IOException("The upload was interrupted."));
        try
        {
            Show.Files.Write($"{Folder}/{reference}", content);
            return new StoredFile(Convert.ToBase64String(MD5.HashData(content)), null);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return new StoredFile(null, exception);
        }
    }
}
