namespace Cairnfall.Sim;

/// A value that may grow with the level.
public sealed class LeveledParameter
{
    public ParameterType key;

    /// At level 1, 2, 3 and so on.
    public List<Fixed> progressionValue = [];

    /// When false, the first value applies at every level.
    public bool progressive;

    /// The factor per level beyond the list; at 0, `multiplier` is used.
    public Fixed forcedMultiplier;
    public Fixed multiplier = Fixed.Ratio(5, 4);

    public ParameterType Key => key;

    /// A fractional level interpolates between the two neighbouring levels.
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
