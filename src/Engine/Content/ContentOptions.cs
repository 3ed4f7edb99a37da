namespace Cairnfall.Engine;

/// The options of a content load.
public sealed class ContentOptions
{
    /// The reader of each file extension, dot included. A reader reports faults to the file and returns null for an unusable one.
    public Dictionary<string, Func<ContentFile, ConfigAsset?>> Readers { get; } = new() { [".toml"] = ContentRecords.Read };

    /// Top-level folders to skip, because another load reads them.
    public string[] LeaveOut { get; init; } = [];

    /// Content that is already loaded and may be referred to.
    public AssetDatabase? Below { get; init; }
}
