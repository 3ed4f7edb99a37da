using System.Text.RegularExpressions;

namespace Cairnfall.Sim;

internal static partial class Catalogue
{
    /// <summary>One row per id, from its file: null-shield for HeroPerkId.NullShield. Refuses missing and surplus files.</summary>
    public static List<TRow> Gather<TId, TAsset, TRow>(ContentCheck content, string folder, Func<TId, AssetId<TAsset>, TRow> rowOf)
        where TId : struct, Enum where TAsset : ConfigAsset
    {
        var rows = new List<TRow>();
        var files = content.Assets.All.OfType<TAsset>().Select(asset => asset.Path)
            .Where(path => path.StartsWith($"{folder}/")).ToHashSet();
        foreach (var id in Enum.GetValues<TId>().Where(id => $"{id}" != "None"))
        {
            var path = $"{folder}/{BetweenWords().Replace($"{id}", "-").ToLowerInvariant()}";
            if (files.Remove(path))
                rows.Add(rowOf(id, new(AssetId.Of(path))));
            else
                content.Refuse($"{path} is missing, the file of {typeof(TId).Name}.{id}");
        }
        foreach (var path in files.Order(StringComparer.Ordinal))
            content.Refuse($"{path} is surplus: no {typeof(TId).Name} has this name");
        return rows;
    }

    [GeneratedRegex("(?<=[a-z])(?=[A-Z])")]
    private static partial Regex BetweenWords();

    /// <summary>Indexes the rows by id. Of two rows with the same id the last one counts.</summary>
    public static Dictionary<TId, TRow> Of<TId, TRow>(List<TRow> rows, Func<TRow, TId> id) where TId : notnull
    {
        var table = new Dictionary<TId, TRow>();
        foreach (var row in rows)
            table[id(row)] = row;
        return table;
    }
}
