namespace Cairnfall.Engine;

/// What a load needs to know beside the folder.
public sealed class ContentOptions
{
    /// Reads one kind of file, by its ending with the point. It reports faults to the file and gives null for what cannot be used.
    public Dictionary<string, Func<ContentFile, ConfigAsset?>> Readers { get; } = new() { [".toml"] = ContentRecords.Read };

    /// Folders directly below the content folder that belong to somebody else.
    public string[] LeaveOut { get; init; } = [];

    /// Content that is there already and may be named by what is loaded now.
    public AssetDatabase? Below { get; init; }
}
