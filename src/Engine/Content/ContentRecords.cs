namespace Cairnfall.Engine;

/// The kinds of records that a file can hold. Load content from a method of the game: its records are known from its first line on.
public static class ContentRecords
{
    private static readonly Declared<Func<ContentValue, ConfigAsset>> Kinds = new("record");

    public static void Register(string name, Func<ContentValue, ConfigAsset> read) => Kinds.Add(name, read);

    /// The first line of a file says which record it holds: type = "WeaponConfig".
    public static ConfigAsset? Read(ContentFile file)
    {
        var row = file.Root = TomlText.Read(file);
        if (file.Faults.Count > 0)
            return null;
        if (row.Fields is not [{ Name: "type", Value: { Kind: ContentKind.Text } type }, ..])
        {
            row.Refuse("the first line must say which record this is: type = \"…\"");
            return null;
        }
        row.Fields.RemoveAt(0);
        return Kinds.Find(type)?.Invoke(row);
    }
}
