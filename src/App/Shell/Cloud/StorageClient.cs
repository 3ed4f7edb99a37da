using System.Text;

namespace Cairnfall.App.Shell;

public enum WriteOperationStatus { None = 0, Success = 1, Failed = 3 }

/// <summary>How an operation of the file storage ended.</summary>
public record ServerStorageCallback<T>(T Status, string? Error = null);

public sealed record StorageUploadCallback(WriteOperationStatus Status, string? Error = null)
    : ServerStorageCallback<WriteOperationStatus>(Status, Error);

/// <summary>The folders of the file storage.</summary>
public static class StorageConst
{
    public const string BUG_REPORTS_PATH = "BugReports_v2";
    public const string COMPRESSED_DESYNC_REPORTS_PATH = "DesyncReports";
    public const string DECOMPRESSED_DESYNC_REPORTS_PATH = "DesyncReports/Decompressed";
}

/// <summary>Uploads one file to the cloud's file storage. The callback runs exactly once, in a later frame.</summary>
public static class StorageClient
{
    private static readonly LogTag Tag = new("Storage", "#008000");

    public static string? PathToReference(string path) => CloudRefs.Storage?.GetReference(path);

    public static void Upload(string path, string text, Action<StorageUploadCallback>? callback = null)
        => Upload(path, Encoding.UTF8.GetBytes(text), callback);

    public static void Upload(string path, byte[]? bytes, Action<StorageUploadCallback>? callback = null)
    {
        AppLog.Log($"Upload file path: {path}", Tag);
        var reference = PathToReference(path);
        if (bytes is null)
            Refuse("Upload Error. File data are null.", callback);
        else if (reference is null)
            Refuse($"Uploads Error. File reference is null. Value type:{bytes.GetType().Name}", callback);
        else
            Start(reference, bytes, callback);
    }

    private static void Start(string reference, byte[] bytes, Action<StorageUploadCallback>? callback)
    {
        try
        {
            CloudRefs.Storage!.Put(reference, bytes, stored => Complete(stored, callback));
        }
        catch (Exception exception)
        {
            Refuse($"Upload exception. Exception during upload data. Type:{exception.GetType()}\n{exception}", callback, exception);
        }
    }

    private static void Complete(StoredFile stored, Action<StorageUploadCallback>? callback)
    {
        if (stored.Error is null)
            AppLog.Log($"Upload task success. md5 hash: {stored.Md5}.", Tag);
        else
            AppLog.LogError($"Upload task callback. Task faulted.\n{stored.Error}", Tag);
        callback?.Invoke(new(stored.Error is null ? WriteOperationStatus.Success : WriteOperationStatus.Failed, stored.Error?.ToString()));
    }

    private static void Refuse(string error, Action<StorageUploadCallback>? callback, Exception? exception = null)
    {
        AppLog.LogError(error, Tag);
        Reply.Later(() => callback?.Invoke(new(WriteOperationStatus.Failed, exception?.ToString() ?? error)));
    }
}
