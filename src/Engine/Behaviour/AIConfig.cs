namespace Cairnfall.Engine;

/// <summary>Named AI settings of a character: AttackWarningDuration = 1.2. A value is a number, a boolean or a vector.</summary>
public sealed class AIConfig : ConfigAsset, IReadsValue
{
    private readonly Dictionary<string, object> values = [];

    /// <summary>Null when there is no such value, or it is of another type.</summary>
    public T? Get<T>(string name) where T : struct => values.GetValueOrDefault(name) is T value ? value : null;

    public void ReadFrom(ContentValue value)
    {
        foreach (var (key, item) in value.ToFields())
        {
            values[key.Text] = item switch
            {
                { Kind: ContentKind.Truth } => item.ToBool(),
                { Kind: ContentKind.List, Items.Count: 2 } => item.ToVec2(),
                { Kind: ContentKind.List } => item.ToVec3(),
                _ => item.ToFixed(),
            };
        }
    }
}

/// <summary>Names a value of an AIConfig. A missing value logs an error and reads 0.</summary>
public readonly record struct AISetting<T>(string Name) where T : unmanaged;
