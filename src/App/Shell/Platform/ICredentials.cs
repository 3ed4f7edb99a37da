namespace Cairnfall.App.Shell;

/// The platform's protected storage for secrets.
public interface ICredentials
{
    /// Empty when nothing is stored.
    string Get(string key);

    void Set(string key, string secret);
}

/// Keeps secrets in memory only, so that none is ever written to a file.
public sealed class LocalCredentials : ICredentials
{
    private readonly Dictionary<string, string> secrets = [];

    public string Get(string key) => secrets.GetValueOrDefault(key, "");
    public void Set(string key, string secret) => secrets[key] = secret;
}
