namespace Cairnfall.Sim;

public sealed class LeveledParameter
{
    public ParameterType key;

    /// <summary>At level 1, 2, 3 and so on.</summary>
    public List<Fixed> progressionValue = [];

    /// <summary>When false, the first value applies at every level.</summary>
    public bool progressive;

    /// <summary>The factor per level beyond the list; at 0, `multiplier` is used.</summary>
    public Fixed forcedMultiplier;
    public Fixed multiplier = Fixed.Ratio(5, 4);

    public ParameterType Key => key;

    /// <summary>A fractional level interpolates between the two neighbouring levels.</summary>
    public Fixed GetValue(Fixed level)
    {
        if (level <= 1 || !progressive)
            return progressionValue[0];
        var whole = (int)level;
        return Fixed.Lerp(GetValueForLevel(whole), GetValueForLevel(whole + 1), level - whole);
    }

    public Fixed GetValueForLevel(int level)
    {
        if (level <= progressionValue.Count)
            return progressionValue[level - 1];
        var step = forcedMultiplier != Fixed.Zero ? forcedMultiplier : multiplier;
        var growth = step;
        for (var beyond = progressionValue.Count + 1; beyond < level; beyond++)
            growth *= step;
        return progressionValue[^1] * growth;
    }
}
