namespace Cairnfall.App.Shell;

/// The cloud's realtime database: one tree of JSON values. An operation throws when it cannot start.
public interface IRealtimeDatabase
{
    /// Keeps the tree on this device between runs.
    bool IsPersistent { get; set; }

    DatabaseReference Root => new("");

    /// Operations and changes wait until GoOnline.
    void GoOffline();
    void GoOnline();

    void Set(DatabaseReference at, string json, Action<DatabaseTask> done);

    /// Sets the named children to their JSON texts and leaves the others.
    void Update(DatabaseReference at, IReadOnlyDictionary<string, string> children, Action<DatabaseTask> done);

    void Get(DatabaseReference at, Action<DatabaseTask> done);

    /// Reports the present value and every change. The returned action stops listening.
    Action Listen(DatabaseReference at, Action<ValueChangedEventArgs> changed);
}

/// A place in the tree, as a "/"-separated path; the root's is empty.
public sealed record DatabaseReference(string Path)
{
    public string Key => Path[(Path.LastIndexOf('/') + 1)..];

    public DatabaseReference Child(string name) => new(Path.Length == 0 ? name : $"{Path}/{name}");

    /// A new child whose key sorts after those made earlier.
    public DatabaseReference Push() => Child(Guid.CreateVersion7().ToString("N"));

    public override string ToString() => Path;
}

/// The value at one place. RawJson is null where there is none.
public sealed record DataSnapshot(DatabaseReference Reference, string? RawJson, IReadOnlyList<DataSnapshot> Children);

/// How an operation ended: faulted with an error, cancelled, or completed; a completed read has a snapshot.
public sealed record DatabaseTask(int Id, DataSnapshot? Snapshot = null, Exception? Error = null, bool IsCancelled = false);

public sealed record ValueChangedEventArgs(DataSnapshot? Snapshot, string? DatabaseError = null);
