using System.Globalization;
using System.Text.Json.Nodes;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

public enum ServerResult { Success, ConnectionError, StatusError, DataError }

public enum RequestMethod { Get, Post }

public sealed record ServerRequest(RequestMethod Method, string Address, int TimeoutSeconds)
{
    public Dictionary<string, string> Headers { get; } = [];
    public byte[] Body { get; set; } = [];
}

/// <summary>A time-out is status 0 with the error "Request timeout".</summary>
public sealed record ServerAnswer(ServerResult Result, int Status, string Body, string Error = "");

/// <summary>Small programs on a server that answer one request each.</summary>
public interface IServerFunctions
{
    /// <summary>The returned action cancels the request; a cancelled request is not answered.</summary>
    Action Send(ServerRequest request, Action<ServerAnswer> answer);
}

/// <summary>Functions inside this process. Accounts lie in the stand-in of the database.</summary>
public sealed class LocalServerFunctions(LocalRealtimeDatabase database) : IServerFunctions
{
    private static readonly ServerAnswer timeout = new(ServerResult.ConnectionError, 0, "", "Request timeout");

    private readonly LocalAccounts accounts = new(database);

    /// <summary>In seconds.</summary>
    public float Delay { get; set; }

    /// <summary>Every request runs into its time-out.</summary>
    public bool IsSilent { get; set; }

    /// <summary>If set, every request gets this answer, unless it times out.</summary>
    public ServerAnswer? Answer { get; set; }

    public ServerRequest? LastRequest { get; private set; }

    /// <summary>The device's time, without a zone.</summary>
    internal static string Now => Show.Device.Now.ToString("yyyy-MM-ddTHH:mm:ss.fff", CultureInfo.InvariantCulture);

    public Action Send(ServerRequest request, Action<ServerAnswer> answer)
    {
        LastRequest = request;
        var isLate = IsSilent || Delay >= request.TimeoutSeconds;
        var reply = Reply.Later(() => answer(isLate ? timeout : Answer ?? Call(request)), isLate ? request.TimeoutSeconds : Delay);
        return () => reply.Kill();
    }

    private ServerAnswer Call(ServerRequest request)
    {
        var body = request.Address.Split('?')[0].Split('/')[^1] switch
        {
            "getServerTime" => new JsonObject { ["dateTime"] = Now },
            "logIn" => accounts.LogIn(request.Headers.GetValueOrDefault("Token", "")),
            "createNewAccount" => accounts.Create(),
            _ => null,
        };
        return body is null ? new(ServerResult.StatusError, 404, "", "Not found") : new(ServerResult.Success, 200, body.ToJsonString());
    }
}
