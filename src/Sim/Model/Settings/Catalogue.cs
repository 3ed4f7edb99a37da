namespace Cairnfall.Sim;

internal static class Catalogue
{
    public static Dictionary<TId, TRow> Of<TId, TRow>(List<TRow> rows, Func<TRow, TId> id) where TId : notnull
    {
        var table = new Dictionary<TId, TRow>();
        foreach (var row in rows)
            table[id(row)] = row;
        return table;
    }
}
