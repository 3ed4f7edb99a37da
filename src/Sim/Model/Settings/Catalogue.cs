namespace Cairnfall.Sim;

/// Indexes the rows of a catalogue by id. Of two rows with the same id the last one counts.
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
