namespace Cairnfall.Engine;

public sealed record ContentOptions
{
    /// <summary>The reader of each extension, dot included. It reports faults to the file and returns null for an unusable one.</summary>
    public Dictionary<string, Func<ContentFile, ConfigAsset?>> Readers { get; } = new() { [".toml"] = ContentRecords.Read };

    /// <summary>Top-level folders to skip, because another load reads them.</summary>
    public string[] LeaveOut { get; init; } = [];

    /// <summary>Content that is already loaded and may be referred to.</summary>
    public AssetDatabase? Below { get; init; }

    /// <summary>Runs jobs that share nothing and returns when all are done. An application may run them on several threads.</summary>
    public Action<Action[]> RunAll { get; init; } = static jobs => Array.ForEach(jobs, job => job());
}
