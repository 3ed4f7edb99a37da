namespace Cairnfall.Engine;

/// <summary>
/// Resolves `base = "enemies/fighter-body"`: a file starts from the values of its base and lays its own over them.
/// Every value keeps its file and line, so a fault is reported where the value stands.
/// </summary>
internal static class ContentInheritance
{
    /// <summary>The file's own row merged over those of its bases; null when the file or one of its bases is broken.</summary>
    public static ContentValue? Resolve(ContentFile file) => Resolve(file, []);

    private static ContentValue? Resolve(ContentFile file, List<ContentFile> heirs)
    {
        if (!file.IsResolved)
            file.Root = Read(file, heirs);
        file.IsResolved = true;
        return file.Root;
    }

    private static ContentValue? Read(ContentFile file, List<ContentFile> heirs)
    {
        var own = TomlText.Read(file);
        if (file.Faults.Count > 0)
            return null;
        var link = own.Fields.Find(field => field.Name == "base");
        if (link.Value == null)
            return own;
        own.Fields.Remove(link);
        List<ContentFile> chain = [.. heirs, file];
        file.Base = Find(link.Value, chain);
        return file.Base != null && Resolve(file.Base, chain) is { } inherited ? Merge(inherited, own) : null;
    }

    private static ContentFile? Find(ContentValue link, List<ContentFile> chain)
    {
        var neighbours = link.File.Neighbours;
        if (link.Kind != ContentKind.Text || !neighbours.TryGetValue(link.Text, out var found))
        {
            link.Refuse($"there is no base {link} in the content{Spelling.Hint(link.Text, neighbours.Keys)}");
            return null;
        }
        if (!chain.Contains(found))
            return found;
        var circle = chain.SkipWhile(file => file != found).Append(found).Select(file => file.Path);
        link.Refuse($"the bases form a circle: {string.Join(" → ", circle)}");
        return null;
    }

    /// <summary>
    /// Rows merge key by key and keep their place, and so does a list that is only changed. Any other value replaces the inherited
    /// one and is read after the rest.
    /// </summary>
    private static ContentValue Merge(ContentValue inherited, ContentValue own)
    {
        var merged = new ContentValue(own.File, own.Line, own.Column, ContentKind.Row);
        merged.Fields.AddRange(inherited.Fields);
        foreach (var field in own.Fields)
        {
            var index = merged.Fields.FindIndex(other => other.Name == field.Name);
            if (index >= 0 && Combine(merged.Fields[index].Value, field.Value) is { } combined)
            {
                merged.Fields[index] = field with { Value = combined };
                continue;
            }
            if (index >= 0)
                merged.Fields.RemoveAt(index);
            merged.Fields.Add(field);
        }
        return merged;
    }

    /// <summary>Null when the own value replaces the inherited one.</summary>
    private static ContentValue? Combine(ContentValue inherited, ContentValue own) => inherited.Kind switch
    {
        ContentKind.Row when own.Kind == ContentKind.Row => Merge(inherited, own),
        ContentKind.List when ListChange.IsOne(own) => ListChange.Apply(inherited, own),
        _ => null,
    };
}
