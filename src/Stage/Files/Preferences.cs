using System.Text;

namespace Cairnfall.Stage;

/// <summary>Small values by key. A change is seen at once and stored within a second, or as soon as the disk takes it.</summary>
public sealed class Preferences
{
    private const string FileName = "preferences.json";
    private const double LongestWait = 0.5, WaitForDisk = 5;
    private const int FailuresToReport = 3;

    private readonly FileStore files;
    private readonly Worker worker;
    private readonly Clock clock;
    private readonly Lock gate = new();
    private Values values;
    private Values? previous;
    private int failures;
    private int version;
    private int storedVersion;
    private double? changedAt;

    public Preferences(FileStore files, Worker worker, Clock clock)
    {
        (this.files, this.worker, this.clock) = (files, worker, clock);
        files.DemandAccess(FileName);
        var stored = files.Read(FileName, Values.Read);
        // Read now: the first write of this run replaces the copy.
        previous = files.ReadPrevious(FileName, Values.Read);
        WerePutAside = stored is null && files.PutAside(FileName);
        values = stored ?? Values.Empty();
    }

    /// <summary>Raised once in a run, when several writes in a row have failed.</summary>
    public event Action? WritesKeepFailing;

    /// <summary>True if neither the file nor its previous copy could be read, so the preferences started empty.</summary>
    public bool WerePutAside { get; }

    /// <summary>
    /// For damage that only a value's owner can see. If the copy that was found at the start holds a sound text under this key,
    /// all values become those of the copy, so that they still fit each other. Works once.
    /// </summary>
    public bool TryFallBackToCopy(string key, Func<string, bool> isSound)
    {
        if (previous?.Texts.GetValueOrDefault(key) is not { } text || !isSound(text))
            return false;
        values = previous;
        previous = null;
        version++;
        changedAt ??= clock.Unscaled;
        return true;
    }

    /// <summary>Every change so far has reached the disk.</summary>
    public bool AreStored => Volatile.Read(ref storedVersion) >= version;

    /// <summary>Reads one stored text without opening the preferences; empty if it is not there. Throws for a damaged file.</summary>
    public static string Peek(IDisk disk, string key)
        => (disk.Read(FileName) is { } content ? Values.Read(content)?.Texts.GetValueOrDefault(key) : null) ?? "";

    public int Get(string key, int otherwise) => values.Integers.GetValueOrDefault(key, otherwise);
    public float Get(string key, float otherwise) => values.Fractions.GetValueOrDefault(key, otherwise);
    public string Get(string key, string otherwise = "") => values.Texts.GetValueOrDefault(key, otherwise);

    public void Set(string key, int value) => Change(key, () => values.Integers[key] = value);
    public void Set(string key, float value) => Change(key, () => values.Fractions[key] = value);
    public void Set(string key, string value) => Change(key, () => values.Texts[key] = value);

    public bool Has(string key) => values.Integers.ContainsKey(key) || values.Fractions.ContainsKey(key) || values.Texts.ContainsKey(key);
    public void Remove(string key) => Change(key, () => { });

    public void Clear()
    {
        foreach (var key in values.Integers.Keys.Concat(values.Fractions.Keys).Concat(values.Texts.Keys).ToList())
            Remove(key);
    }

    /// <summary>Writes at once.</summary>
    public void Store()
    {
        changedAt = null;
        TryAgainUnless(Write(Json.Write(values), version));
    }

    internal void StoreWhenDue()
    {
        if (changedAt is { } since && clock.Unscaled - since >= LongestWait)
            StoreLater();
    }

    /// <summary>Writes on the worker thread, since a disk may take longer than a frame.</summary>
    private void StoreLater()
    {
        changedAt = null;
        var (text, at) = (Json.Write(values), version);
        worker.Make(() => Write(text, at), TryAgainUnless, Urgency.File);
    }

    private void TryAgainUnless(bool isStored)
    {
        if (isStored)
        {
            failures = failures < FailuresToReport ? 0 : failures;
            return;
        }
        changedAt = clock.Unscaled + WaitForDisk;
        if (++failures == FailuresToReport)
            WritesKeepFailing?.Invoke();
    }

    /// <summary>A key has one value, so a value of another type is removed.</summary>
    private void Change(string key, Action set)
    {
        values.Integers.Remove(key);
        values.Fractions.Remove(key);
        values.Texts.Remove(key);
        set();
        version++;
        changedAt ??= clock.Unscaled;
    }

    /// <summary>A text older than the stored one is dropped. False if the write fails.</summary>
    private bool Write(string text, int at)
    {
        lock (gate)
        {
            if (at <= storedVersion)
                return true;
            if (!files.TryWrite(FileName, text))
                return false;
            storedVersion = at;
            return true;
        }
    }

    private sealed class Values
    {
        public Dictionary<string, int> Integers = null!;
        public Dictionary<string, float> Fractions = null!;
        public Dictionary<string, string> Texts = null!;

        public static Values Empty() => new() { Integers = [], Fractions = [], Texts = [] };

        /// <summary>Null for a damaged file: every write stores all three tables.</summary>
        public static Values? Read(byte[] content)
            => Json.Read<Values>(Encoding.UTF8.GetString(content)) is { Integers: not null, Fractions: not null, Texts: not null } values
                && !values.Texts.ContainsValue(null!) ? values : null;
    }
}
