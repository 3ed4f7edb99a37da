namespace Cairnfall.Engine;

/// <summary>Suggests the intended name for a misspelt one.</summary>
internal static class Spelling
{
    /// <summary>"; did you mean "Damage"?", or nothing when no name comes near.</summary>
    public static string Hint(string written, IEnumerable<string> names)
    {
        var nearest = names.Select(name => (Name: name, Distance: Distance(written.ToLowerInvariant(), name.ToLowerInvariant())))
            .DefaultIfEmpty((Name: "", Distance: int.MaxValue)).MinBy(guess => guess.Distance);
        return nearest.Distance <= 1 + written.Length / 4 ? $"; did you mean \"{nearest.Name}\"?" : "";
    }

    /// <summary>The edit distance.</summary>
    private static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0]++;
            for (var j = 1; j <= b.Length; j++)
            {
                var changed = diagonal + (a[i - 1] == b[j - 1] ? 0 : 1);
                diagonal = row[j];
                row[j] = new[] { changed, row[j] + 1, row[j - 1] + 1 }.Min();
            }
        }
        return row[^1];
    }
}
