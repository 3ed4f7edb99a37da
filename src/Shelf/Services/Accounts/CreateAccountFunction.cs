/*
 * Asks the server for a new account through the token handling of SecuredRestFunction, adding the
 * attribution header on the way out and logging the new id when the response arrives.
 */
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

public sealed class CreateAccountFunctionResponse
{
    public string? accountId;

    /// <summary>The account's secret; it belongs in no log.</summary>
    public string? token;

    public int playerNumber;
}

public sealed class CreateAccountFunction : SecuredRestFunction<CreateAccountFunctionResponse>
{
    protected override string FunctionUrl => FunctionsConst.CREATE_ACCOUNT;

    protected override void FillHeader(ServerRequest request) => request.Headers["AttributionCompliance"] = AttributionCompliance;

    protected override void HandleResponse(CreateAccountFunctionResponse data)
    {
        base.HandleResponse(data);
        // Logs the id alone, because the response also carries the secret token.
        AppLog.Log($"New account created. AccountId:{data.accountId}", Tag);
    }
}
