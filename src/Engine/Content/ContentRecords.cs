namespace Cairnfall.Engine;

/// <summary>
/// The registry of the record types that a file can hold. Call the load from a method of the game's assembly, so that its module
/// initializer has registered them.
/// </summary>
public static class ContentRecords
{
    private static readonly Declared<Func<ContentValue, ConfigAsset>> Kinds = new("record");

    public static void Register(string name, Func<ContentValue, ConfigAsset> read) => Kinds.Add(name, read);

    /// <summary>The first line of a file says which record it holds, type = "WeaponConfig", or names a base that does.</summary>
    public static ConfigAsset? Read(ContentFile file)
    {
        if (ContentInheritance.Resolve(file) is not { } root)
            return null;
        var type = root.Fields.Find(field => field.Name == "type");
        if (type.Value is not { Kind: ContentKind.Text } || (file.Base == null && root.Fields[0] != type))
        {
            // A base without a type is refused when it is read itself.
            if (file.Base == null || type.Value != null)
                root.Refuse("the first line must say which record this is: type = \"…\"");
            return null;
        }
        var row = new ContentValue(file, root.Line, root.Column, ContentKind.Row);
        row.Fields.AddRange(root.Fields.Where(field => field != type));
        return Kinds.Find(type.Value)?.Invoke(row);
    }
}
