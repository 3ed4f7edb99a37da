namespace Cairnfall.Sim;

/// <summary>
/// The values of one thing by name, as designers write them: Damage = "36^" grows by a tenth from level to level,
/// Cooldown = 3 never changes, Range = [5, 6, 8] gives the first levels one by one. HeroId takes the name of a hero.
/// </summary>
public sealed class ParametersCollection : IReadsValue
{
    private static readonly Fixed GrowthOfATenth = Fixed.Ratio(11, 10);

    public List<LeveledParameter> parameters = [];

    /// <summary>Ends an error line with the file that was read; empty for a collection made in code.</summary>
    private string origin = "";

    public IReadOnlyDictionary<ParameterType, LeveledParameter> Parameters =>
        field ??= parameters.ToDictionary(parameter => parameter.key);

    public LeveledParameter? GetParameter(ParameterType name)
    {
        if (Parameters.TryGetValue(name, out var parameter))
            return parameter;
        SimLog.LogError($"Parameter \"{name}\" does not exists.{origin}");
        return null;
    }

    public LevelNumbers At(Fixed level) => new(this, level);

    /// <summary>A missing parameter logs an error and reads 0. Rules use At(level).</summary>
    public Fixed GetParameterByLevel(ParameterType name, Fixed level) => GetParameter(name)?.GetValue(level) ?? 0;

    public bool Exist(ParameterType name) => Parameters.ContainsKey(name);

    public void ReadFrom(ContentValue value)
    {
        origin = $" See {value.File.Path}.";
        foreach (var (name, written) in value.ToFields())
        {
            var key = name.ToEnum<ParameterType>();
            if (parameters.Exists(other => other.key == key))
                name.Refuse($"{key} is given twice");
            parameters.Add(Read(key, written));
        }
    }

    private static LeveledParameter Read(ParameterType key, ContentValue written)
    {
        if (key == ParameterType.HeroId)
            return new LeveledParameter { key = key, progressionValue = [(int)written.ToEnum<HeroId>()] };
        if (written.Kind == ContentKind.List)
        {
            if (written.Items.Count == 0)
                written.Refuse($"{key} needs at least one value");
            return new() { key = key, progressive = true, progressionValue = [.. written.Items.Select(item => item.ToFixed())] };
        }
        if (written.Kind != ContentKind.Text || !written.Text.EndsWith('^'))
            return new LeveledParameter { key = key, progressionValue = [written.ToFixed()] };
        return new LeveledParameter
        {
            key = key,
            progressive = true,
            forcedMultiplier = GrowthOfATenth,
            progressionValue = [written.Part(written.Text[..^1]).ToFixed()],
        };
    }
}
