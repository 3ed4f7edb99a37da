namespace Cairnfall.App.Shell;

/// <summary>The cloud's realtime database: one tree of JSON values. An operation throws when it cannot start.</summary>
public interface IRealtimeDatabase
{
    /// <summary>Keeps the tree on this device between runs.</summary>
    bool IsPersistent { get; set; }

    DatabaseReference Root => new("");

    /// <summary>Operations and changes wait until GoOnline.</summary>
    void GoOffline();
    void GoOnline();

    void Set(DatabaseReference at, string json, Action<DatabaseTask> done);

    /// <summary>Sets the named children to their JSON texts and leaves the others.</summary>
    void Update(DatabaseReference at, IReadOnlyDictionary<string, string> children, Action<DatabaseTask> done);

    void Get(DatabaseReference at, Action<DatabaseTask> done);

    /// <summary>Reports the present value and every change. The returned action stops listening.</summary>
    Action Listen(DatabaseReference at, Action<ValueChangedEventArgs> changed);
}

/// <summary>A place in the tree, as a "/"-separated path; the root's is empty.</summary>
public sealed record DatabaseReference(string Path)
{
    public string Key => Path[(Path.LastIndexOf('/') + 1)..];

    public DatabaseReference Child(string name) => new(Path.Length == 0 ? name : $"{Path}/{name}");

    /// <summary>A new child whose key sorts after those made earlier.</summary>
    public DatabaseReference Push() => Child(Guid.CreateVersion7().ToString("N"));

    public override string ToString() => Path;
}

/// <summary>The value at one place. RawJson is null where there is none.</summary>
public sealed record DataSnapshot(DatabaseReference Reference, string? RawJson, IReadOnlyList<DataSnapshot> Children);

/// <summary>How an operation ended: faulted with an error, cancelled, or completed; a completed read has a snapshot.</summary>
public sealed record DatabaseTask(int Id, DataSnapshot? Snapshot = null, Exception? Error = null, bool IsCancelled = false);

public sealed record ValueChangedEventArgs(DataSnapshot? Snapshot, string? DatabaseError = null);
