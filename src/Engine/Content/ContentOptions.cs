namespace Cairnfall.Engine;

/// The options of a content load.
public sealed record ContentOptions
{
    /// The reader of each file extension, dot included. A reader reports faults to the file and returns null for an unusable one.
    public Dictionary<string, Func<ContentFile, ConfigAsset?>> Readers { get; } = new() { [".toml"] = ContentRecords.Read };

    /// Top-level folders to skip, because another load reads them.
    public string[] LeaveOut { get; init; } = [];

    /// Content that is already loaded and may be referred to.
    public AssetDatabase? Below { get; init; }

    /// Runs jobs that share nothing and returns when all are done. An application may run them on several threads.
    public Action<Action[]> RunAll { get; init; } = static jobs => Array.ForEach(jobs, job => job());
}
