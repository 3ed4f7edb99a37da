using System.Security.Cryptography;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Exactly one of Md5 and Error is set.</summary>
public sealed record StoredFile(string? Md5, Exception? Error);

/// <summary>The cloud's file storage.</summary>
public interface IFileStorage
{
    /// <summary>The name under which a "/"-separated path is stored; null for a path that cannot be stored.</summary>
    string? GetReference(string path);

    /// <summary>Throws when the upload cannot start.</summary>
    void Put(string reference, byte[] content, Action<StoredFile> answer);
}

/// <summary>Files below storage/ in the data folder.</summary>
public sealed class LocalFileStorage : IFileStorage
{
    public const string Folder = "storage";

    public bool FailsToStart { get; set; }
    public bool FailsToUpload { get; set; }

    /// <summary>In seconds.</summary>
    public float Delay { get; set; }

    /// <summary>Each part keeps its letters, digits, "-", "_" and "."; a part that is then empty or only dots refuses the path.</summary>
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
