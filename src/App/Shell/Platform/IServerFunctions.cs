namespace Cairnfall.App.Shell;

public enum ServerResult { Success, ConnectionError, StatusError, DataError }

/// A server function's response. A timeout has status 0 and the error "Request timeout".
public sealed record ServerAnswer(ServerResult Result, int Status, string Body, string Error = "");

/// Calls functions on a server.
public interface IServerFunctions
{
    /// `post` is the body; null sends a GET. Returns an action that cancels the request, which then gets no answer.
    Action Send(string address, string? post, IReadOnlyDictionary<string, string> headers, int timeoutSeconds, Action<ServerAnswer> answer);
}

/// The local stand-in for server functions, run in this process.
public sealed class LocalServerFunctions : IServerFunctions
{
    /// In seconds.
    public float Delay { get; set; }

    /// Every request runs into its time-out.
    public bool IsSilent { get; set; }

    /// If set, every request gets this answer.
    public ServerAnswer? Answer { get; set; }

    public Action Send(string address, string? post, IReadOnlyDictionary<string, string> headers, int timeoutSeconds,
        Action<ServerAnswer> answer)
    {
        var isLate = IsSilent || Delay >= timeoutSeconds;
        var reply = Reply.Later(() => answer(isLate ? Timeout : Answer ?? Call(address)), isLate ? timeoutSeconds : Delay);
        return () => reply.Kill();
    }

    private static ServerAnswer Timeout => new(ServerResult.ConnectionError, 0, "", "Request timeout");

    /// The clock has no time zone: with one, every timer would jump by its offset.
    private static ServerAnswer Call(string address) => address.Split('/', '?').Contains("getServerTime")
        ? new(ServerResult.Success, 200, $$"""{"dateTime":"{{DateTime.Now:yyyy-MM-ddTHH:mm:ss.fff}}"}""")
        : new(ServerResult.StatusError, 404, "", "Not found");
}
