namespace Cairnfall.App.Shell;

public enum ServerResult { Success, ConnectionError, StatusError, DataError }

/// Status 0 and "Request timeout" when nobody answered in time.
public sealed record ServerAnswer(ServerResult Result, int Status, string Body, string Error = "");

/// Small programs on a server that answer one question each.
public interface IServerFunctions
{
    /// Post: the body, or none to get. Returns a way to forget about it: then there is no answer.
    Action Send(string address, string? post, IReadOnlyDictionary<string, string> headers, int timeoutSeconds, Action<ServerAnswer> answer);
}

/// Functions inside this process.
public sealed class LocalServerFunctions : IServerFunctions
{
    /// In seconds.
    public float Delay { get; set; }

    /// Every request runs into its time-out.
    public bool IsSilent { get; set; }

    /// Given instead of every answer.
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
