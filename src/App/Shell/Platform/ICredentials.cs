namespace Cairnfall.App.Shell;

/// <summary>The platform's protected storage for secrets.</summary>
public interface ICredentials
{
    /// <summary>Empty when nothing is stored.</summary>
    string Get(string key);

    void Set(string key, string secret);
}

/// <summary>Keeps secrets in memory only, so that none is ever written to a file.</summary>
public sealed class LocalCredentials : ICredentials
{
    private readonly Dictionary<string, string> secrets = [];

    public string Get(string key) => secrets.GetValueOrDefault(key, "");
    public void Set(string key, string secret) => secrets[key] = secret;
}
