namespace Cairnfall.Engine;

/// <summary>One content file during a load: its text, its faults, and its references to other content.</summary>
public sealed class ContentFile(string name, string path, string text)
{
    /// <summary>The file's name as shown in reports.</summary>
    public string Name { get; } = name;

    /// <summary>Below the content folder, without ending: "weapons/split-bow".</summary>
    public string Path { get; } = path;

    public string Text { get; } = text;

    internal List<ContentFault> Faults { get; } = [];
    internal List<ContentReference> References { get; } = [];

    /// <summary>The files of the same load that this one may name as its base, by path.</summary>
    internal IReadOnlyDictionary<string, ContentFile> Neighbours { get; set; } = new Dictionary<string, ContentFile>();

    internal ContentFile? Base { get; set; }

    /// <summary>The last in its chain of bases; the file itself if it has no base.</summary>
    internal ContentFile Ancestor => Base?.Ancestor ?? this;

    /// <summary>The values of the file, inherited ones included; null when it is not made of values or cannot be parsed.</summary>
    internal ContentValue? Root { get; set; }

    internal bool IsResolved { get; set; }

    internal bool HasFaults => Faults.Count > 0 || Base?.HasFaults == true;

    /// <summary>Records a fault and lets reading continue, so that one load finds all faults.</summary>
    public void Refuse(int line, int column, string reason) => Faults.Add(new ContentFault(Name, line, column, reason));
}

/// <summary>A value's reference to other content, resolved once everything is loaded.</summary>
internal readonly record struct ContentReference(ContentValue At, AssetId Id, Type Kind);
