namespace Cairnfall.Engine;

/// <summary>Passed to ConfigAsset.Check after loading: gives access to the other assets and reports faults.</summary>
public sealed class ContentCheck(ContentFile file, AssetDatabase assets)
{
    public AssetDatabase Assets { get; } = assets;

    /// <summary>
    /// Reports a fault in a field, given as "weaponOffset", "parameters.Damage" or "rows.0.chance". An inherited field is reported in its
    /// base; one that is left out, at the row that should hold it.
    /// </summary>
    public void Refuse(string field, string reason)
    {
        var at = file.Root;
        foreach (var part in field.Split('.'))
            at = Inside(at, part) ?? at;
        (at?.File ?? file).Refuse(at?.Line ?? 0, at?.Column ?? 0, $"{field}: {reason}");
    }

    public void Refuse(string reason) => file.Refuse(0, 0, reason);

    private static ContentValue? Inside(ContentValue? row, string part) =>
        int.TryParse(part, out var index)
            ? row?.Items.ElementAtOrDefault(index)
            : row?.Fields.Find(field => field.Name == part).Value;
}
