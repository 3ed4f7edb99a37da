using System.Text.Json;
using System.Text.Json.Nodes;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The tree in database.json in the data folder. The file is read on first use of the tree and written with each change.</summary>
public sealed class LocalRealtimeDatabase : IRealtimeDatabase
{
    private const string FileName = "database.json";

    private readonly List<Listener> listeners = [];
    private int lastTask;

    /// <summary>The answers that fell due without a connection; null while online.</summary>
    private List<Action>? heldBack;

    public bool IsPersistent { get; set; }

    public bool FailsToStart { get; set; }
    public bool Faults { get; set; }
    public bool Cancels { get; set; }

    /// <summary>In seconds.</summary>
    public float Delay { get; set; }

    private JsonObject Tree
        => field ??= (IsPersistent ? Show.Files.Read(FileName, content => JsonNode.Parse(content) as JsonObject) : null) ?? [];

    public void GoOffline() => heldBack ??= [];

    public void GoOnline()
    {
        heldBack?.ForEach(Answer);
        heldBack = null;
    }

    public void Set(DatabaseReference at, string json, Action<DatabaseTask> done) => Start(done, () =>
    {
        Write(at, json);
        return null;
    });

    public void Update(DatabaseReference at, IReadOnlyDictionary<string, string> children, Action<DatabaseTask> done) => Start(done, () =>
    {
        foreach (var (name, json) in children)
            Write(at.Child(name), json);
        return null;
    });

    public void Get(DatabaseReference at, Action<DatabaseTask> done) => Start(done, () => Read(at));

    public Action Listen(DatabaseReference at, Action<ValueChangedEventArgs> changed)
    {
        var listener = new Listener(at, changed);
        listeners.Add(listener);
        Answer(() => Notify(listener));
        return () => listeners.Remove(listener);
    }

    /// <summary>At once: for the stand-in of the server, which shares the tree.</summary>
    public DataSnapshot Read(DatabaseReference at)
        => Snapshot(at, Names(at).Aggregate((JsonNode?)Tree, (node, name) => (node as JsonObject)?[name]));

    /// <summary>At once; listeners hear of it in a later frame.</summary>
    public void Write(DatabaseReference at, string json)
    {
        if (Names(at) is not [.. var above, var key])
            throw new ArgumentException("The root cannot be replaced.", nameof(at));
        var value = JsonNode.Parse(json);
        above.Aggregate(Tree, (node, name) => (JsonObject)(node[name] as JsonObject ?? (node[name] = new JsonObject())))[key] = value;
        if (IsPersistent)
            Show.Files.Write(FileName, Tree.ToJsonString());
        foreach (var listener in listeners)
            Answer(() => Notify(listener));
    }

    private static string[] Names(DatabaseReference at) => at.Path.Split('/', StringSplitOptions.RemoveEmptyEntries);

    private static DataSnapshot Snapshot(DatabaseReference at, JsonNode? node)
        => new(at, node?.ToJsonString(),
            node is JsonObject map ? [.. map.Select(child => Snapshot(at.Child(child.Key), child.Value))] : []);

    private void Start(Action<DatabaseTask> done, Func<DataSnapshot?> work)
    {
        if (FailsToStart)
            throw new InvalidOperationException("The database is not available.");
        var id = ++lastTask;
        Answer(() => done(Finish(id, work)));
    }

    private void Answer(Action answer) => Reply.Later(() =>
    {
        if (heldBack is null)
            answer();
        else
            heldBack.Add(answer);
    }, Delay);

    private DatabaseTask Finish(int id, Func<DataSnapshot?> work)
    {
        if (Cancels || Faults)
            return new DatabaseTask(id, Error: Faults ? new IOException("The database refused.") : null, IsCancelled: !Faults);
        try
        {
            return new DatabaseTask(id, work());
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException or ArgumentException)
        {
            return new DatabaseTask(id, Error: exception);
        }
    }

    private void Notify(Listener listener)
    {
        var snapshot = Read(listener.At);
        var json = snapshot.RawJson ?? "";
        if (!listeners.Contains(listener) || json == listener.LastJson)
            return;
        listener.LastJson = json;
        listener.Changed(new ValueChangedEventArgs(snapshot));
    }

    private sealed class Listener(DatabaseReference at, Action<ValueChangedEventArgs> changed)
    {
        public DatabaseReference At => at;
        public Action<ValueChangedEventArgs> Changed => changed;
        public string? LastJson { get; set; }
    }
}
