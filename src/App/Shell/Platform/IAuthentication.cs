namespace Cairnfall.App.Shell;

/// A user who is signed in to the cloud.
public sealed record CloudUser(string Id, IReadOnlyList<string> Providers);

/// The cloud's sign-in.
public interface IAuthentication
{
    CloudUser? CurrentUser { get; }

    /// Answers the current user's identity token, or null when the request fails.
    void GetIdentityToken(bool fresh, Action<string?> answer);
}

/// No user is signed in, unless a test sets one.
public sealed class LocalAuthentication : IAuthentication
{
    private string? token;

    public CloudUser? CurrentUser { get; set; }
    public bool FailsToGiveToken { get; set; }

    public void GetIdentityToken(bool fresh, Action<string?> answer) => Reply.Later(() =>
    {
        if (fresh || token is null)
            token = Guid.NewGuid().ToString("N");
        answer(FailsToGiveToken || CurrentUser is null ? null : token);
    });
}
