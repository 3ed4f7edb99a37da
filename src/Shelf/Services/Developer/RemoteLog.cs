using System.Net;
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>Sends one form of named texts to the log collection, which is a folder of the file storage.</summary>
public static class RemoteLog
{
    private const string Tag = "KelSDK";

    public static void Send(IReadOnlyDictionary<string, string> form)
    {
        var fields = form.Select(field => $"{WebUtility.UrlEncode(field.Key)}={WebUtility.UrlEncode(field.Value)}");
        StorageClient.Upload($"{StorageConst.REMOTE_LOGS_PATH}/{Tag}/{Guid.CreateVersion7():N}.txt", string.Join('&', fields));
    }
}
