namespace Cairnfall.Engine;

/// Named AI settings of a character: AttackWarningDuration = 1.2. A value is a number, a boolean, or a list of two or three numbers.
public sealed class AIConfig : ConfigAsset, IReadsValue
{
    private readonly Dictionary<string, object> values = [];

    /// Null when there is no such value, or it is of another type.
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

/// Names a value of an AIConfig. A missing value logs an error and reads 0.
public readonly record struct AISetting<T>(string Name) where T : unmanaged;
