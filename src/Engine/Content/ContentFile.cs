namespace Cairnfall.Engine;

/// One content file during a load: its text, its faults, and its references to other content.
public sealed class ContentFile(string name, string path, string text)
{
    /// The file's name as shown in reports.
    public string Name { get; } = name;

    /// Below the content folder, without ending: "weapons/split-bow".
    public string Path { get; } = path;

    public string Text { get; } = text;

    internal List<ContentFault> Faults { get; } = [];
    internal List<ContentReference> References { get; } = [];

    /// The files of the same load that this one may name as its base, by path.
    internal IReadOnlyDictionary<string, ContentFile> Neighbours { get; set; } = new Dictionary<string, ContentFile>();

    internal ContentFile? Base { get; set; }

    /// The last in its chain of bases; the file itself if it has no base.
    internal ContentFile Ancestor => Base?.Ancestor ?? this;

    /// The values of the file, inherited ones included; null when it is not made of values or cannot be parsed.
    internal ContentValue? Root { get; set; }

    internal bool IsResolved { get; set; }

    internal bool HasFaults => Faults.Count > 0 || Base?.HasFaults == true;

    /// Records a fault and lets reading continue, so that one load finds all faults.
    public void Refuse(int line, int column, string reason) => Faults.Add(new ContentFault(Name, line, column, reason));
}

/// A value's reference to other content, resolved once everything is loaded.
internal readonly record struct ContentReference(ContentValue At, AssetId Id, Type Kind);
