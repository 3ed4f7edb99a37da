namespace Cairnfall.App.Shell;

/// <summary>A user who is signed in to the cloud.</summary>
public sealed record CloudUser(string Id, IReadOnlyList<string> Providers);

/// <summary>The cloud's sign-in.</summary>
public interface IAuthentication
{
    CloudUser? CurrentUser { get; }

    /// <summary>Answers the current user's identity token, or null when the request fails.</summary>
    void GetIdentityToken(bool fresh, Action<string?> answer);
}

/// <summary>No user is signed in, unless a test sets one.</summary>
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
