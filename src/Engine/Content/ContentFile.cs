namespace Cairnfall.Engine;

/// One content file while it is read: its text, what is wrong with it, and which other content it names.
public sealed class ContentFile(string name, string path, string text)
{
    /// For reports: where the file lies as seen by whoever loads it.
    public string Name { get; } = name;

    /// Below the content folder, without ending: "weapons/split-bow".
    public string Path { get; } = path;

    public string Text { get; } = text;

    internal List<ContentFault> Faults { get; } = [];
    internal List<ContentReference> References { get; } = [];

    /// The files of the same load that this one may name as its base, by path.
    internal IReadOnlyDictionary<string, ContentFile> Neighbours { get; set; } = new Dictionary<string, ContentFile>();

    internal ContentFile? Base { get; set; }

    /// The values of the file, inherited ones included; null when it is not made of values or cannot be parsed.
    internal ContentValue? Root { get; set; }

    internal bool IsResolved { get; set; }

    internal bool HasFaults => Faults.Count > 0 || Base?.HasFaults == true;

    /// Reports a fault and lets reading go on: one load finds everything.
    public void Refuse(int line, int column, string reason) => Faults.Add(new ContentFault(Name, line, column, reason));
}

/// Another piece of content that a value names. It is looked up once everything is loaded.
internal readonly record struct ContentReference(ContentValue At, AssetId Id, Type Kind);
