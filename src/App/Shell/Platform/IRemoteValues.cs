using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

public enum ValueSource { Default, Remote }

/// <summary>Values that can change without a new version of the game.</summary>
public interface IRemoteValues
{
    /// <summary>Asks for new values; they count once they are activated.</summary>
    void Fetch(Action fetched);

    /// <summary>Answers whether the fetched values are in force from now on.</summary>
    void Activate(Action<bool> answer);

    /// <summary>Empty if there is none.</summary>
    string Get(string key);

    ValueSource SourceOf(string key);
}

/// <summary>The local stand-in for remote values: files remote/KEY.json in the data folder, read again on each fetch.</summary>
public sealed class LocalRemoteValues : IRemoteValues
{
    private readonly Dictionary<string, string> values = [];

    public bool FailsToActivate { get; set; }

    public void Fetch(Action fetched) => Reply.Later(fetched);

    public void Activate(Action<bool> answer) => Reply.Later(() =>
    {
        if (!FailsToActivate)
            values.Clear();
        answer(!FailsToActivate);
    });

    public ValueSource SourceOf(string key) => Get(key).Length > 0 ? ValueSource.Remote : ValueSource.Default;

    public string Get(string key)
    {
        if (!values.TryGetValue(key, out var value))
            values[key] = value = Show.Files.ReadText($"remote/{key}.json") ?? "";
        return value;
    }
}
