using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public sealed record LogInFunctionResponse
{
    public DateTime dateTime;
    public AppServerConfig? appConfig;
    public string? accountId;

    /// <summary>The account's secret; it belongs in no log.</summary>
    public string? token;

    public bool isNewAccount;
    public int playerNumber;
}

/// <summary>Logs in with the last known token; without one the server makes an account.</summary>
public sealed class LogInFunction(string? lastKnowToken, int timeout = 10) : SecuredRestFunction<LogInFunctionResponse>(timeout)
{
    protected override string FunctionUrl => FunctionsConst.LOG_IN;

    protected override void FillHeader(ServerRequest request)
    {
        request.Headers["Token"] = lastKnowToken ?? "";
        request.Headers["AppVersion"] = Show.Device.Version;
        request.Headers["AttributionCompliance"] = AttributionCompliance;
    }
}
