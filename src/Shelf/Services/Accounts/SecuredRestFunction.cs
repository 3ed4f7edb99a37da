/*
 * Puts the current user's identity token on a REST request before it goes out. Send asks the
 * cloud's authentication for the token, and its callback SendWith adds the AuthToken header and
 * hands the request to the base class. An answer that says the token expired sets RefreshToken,
 * which makes the next Send demand a fresh one.
 */
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>
/// A request that carries the signed-in user's identity token. An expired token is refreshed with the next request; the failed
/// one is not repeated.
/// </summary>
public abstract class SecuredRestFunction<T>(int timeout = 5) : RestFunction<T>(timeout) where T : class
{
    private const string TOKEN_EXPIRED_ERROR_CODE = "TOKEXP";
    private const int UNAUTHORIZED_RESPONSE_CODE = 401;

    /// <summary>A desktop reports no attribution capability.</summary>
    protected const string AttributionCompliance = "None";

    private static readonly BoolPP RefreshToken = new("Save.RefreshToken", defaultValue: false);

    /// <summary>
    /// Sealed, so that no derived function can turn the response log back on; account responses
    /// hold a secret.
    /// </summary>
    protected sealed override bool LogsResponse => false;

    protected override void Send(ServerRequest request)
    {
        // Without a current user the request goes out with no AuthToken header.
        if (CloudRefs.Auth is not { CurrentUser: not null } auth)
        {
            base.Send(request);
            return;
        }
        // Read once, because the flag is cleared below while SendWith still has to know whether
        // this request asked for a refresh.
        bool refreshes = RefreshToken;
        if (refreshes)
            AppLog.Log("Refreshing the identity token.", Tag);
        auth.GetIdentityToken(refreshes, token => SendWith(token, request, refreshes));
        RefreshToken.Value = false;
    }

    protected override void HandleResponseError(ServerAnswer answer)
    {
        if (IsTokenExpired(answer))
        {
            RefreshToken.Value = true;
            AppLog.LogError("The identity token expired. It will be refreshed with the next request.", Tag);
        }
        base.HandleResponseError(answer);
    }

    protected override FunctionErrorType GetErrorCode(ServerAnswer answer)
        => IsTokenExpired(answer) ? FunctionErrorType.AuthTokenExpired : base.GetErrorCode(answer);

    private static bool IsTokenExpired(ServerAnswer answer)
        => answer is { Body: TOKEN_EXPIRED_ERROR_CODE, Status: UNAUTHORIZED_RESPONSE_CODE };

    private void SendWith(string? token, ServerRequest request, bool wasRefresh)
    {
        // A refresh that brought no token is demanded again, even if this request was cancelled
        // meanwhile.
        if (token is null && wasRefresh)
            RefreshToken.Value = true;
        if (IsCancelled)
            return;
        if (token is null)
        {
            // Status 0 is not 401, so this error does not count as an expired token.
            HandleResponseError(new ServerAnswer(ServerResult.ConnectionError, 0, "", "No identity token"));
            return;
        }
        request.Headers["AuthToken"] = token;
        base.Send(request);
    }
}
