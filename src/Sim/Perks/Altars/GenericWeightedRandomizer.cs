namespace Cairnfall.Sim;

/// <summary>The weighted draw of both perk pools.</summary>
public static class GenericWeightedRandomizer
{
    /// <summary>
    /// Takes one number from the generator. Without entries it draws nothing and returns the default; when all weights are 0, the first
    /// entry wins.
    /// </summary>
    public static T Next<T>(ref SimRandom rng, ReadOnlySpan<T> inputData) where T : struct, IProbabilityItem
    {
        if (inputData.IsEmpty)
        {
            SimLog.Log("Input data null or empty!");
            return default;
        }
        Fixed total = 0;
        foreach (var entry in inputData)
            total += entry.Weight;
        var drawn = rng.NextFixed(0, total);
        Fixed sum = 0;
        foreach (var entry in inputData)
        {
            sum += entry.Weight;
            if (sum >= drawn)
                return entry;
        }
        return default;
    }
}
