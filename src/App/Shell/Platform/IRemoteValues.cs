using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

public enum ValueSource { Default, Remote }

/// Values that can change without a new version of the game.
public interface IRemoteValues
{
    /// Asks for new values; they count once they are activated.
    void Fetch(Action fetched);

    /// True if the fetched values hold from now on.
    void Activate(Action<bool> answer);

    /// Empty if there is none.
    string Get(string key);

    ValueSource SourceOf(string key);
}

/// The local stand-in for remote values: files remote/KEY.json in the data folder, read again on each fetch.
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
