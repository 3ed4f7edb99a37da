using System.Collections.Concurrent;

namespace Cairnfall.Engine;

/// The kinds of records that content files can hold, by the name in their first line. Generated code fills it
/// when the first line of an assembly runs: load content from a method of the game, not before.
public static class ContentRecords
{
    private static readonly ConcurrentDictionary<string, Func<ContentValue, ConfigAsset>?> Kinds = new();

    /// Two records of one name are no fault until a file asks for it.
    public static void Register(string name, Func<ContentValue, ConfigAsset> read) => Kinds.AddOrUpdate(name, read, (_, _) => null);

    /// Reads a file whose first line says which record it holds: type = "WeaponConfig".
    public static ConfigAsset? Read(ContentFile file)
    {
        var row = TomlText.Read(file);
        file.Root = row;
        if (file.Faults.Count > 0)
            return null;
        if (row.Fields is not [{ Name: "type", Value: { Kind: ContentKind.Text } type }, ..])
        {
            row.Refuse("the first line must say which record this is: type = \"…\"");
            return null;
        }
        row.Fields.RemoveAt(0);
        if (Kinds.GetValueOrDefault(type.Text) is { } read)
            return read(row);
        type.Refuse(Kinds.ContainsKey(type.Text)
            ? $"several records are called \"{type.Text}\""
            : $"there is no record \"{type.Text}\"{Spelling.Hint(type.Text, Kinds.Keys)}");
        return null;
    }
}
