namespace Cairnfall.Sim;

/// <summary>An item with a weight in a random draw.</summary>
public interface IProbabilityItem
{
    Fixed Weight { get; }
}

/// <summary>A weighted random draw. Its items are no part of the frame, so do not keep it from tick to tick.</summary>
public sealed class WeightedRandomizer<T>
{
    private readonly List<(T Item, Fixed Weight)> randomableObjects = [];

    public void Add(T item, Fixed weight) => randomableObjects.Add((item, weight));

    /// <summary>Takes one draw from the match's generator. With nothing to choose from it draws nothing and returns the default.</summary>
    public T? Next(Frame frame, bool removeItem)
    {
        if (randomableObjects.Count == 0)
            return default;
        Fixed total = 0;
        foreach (var (_, weight) in randomableObjects)
            total += weight;
        var drawn = frame.Rng.NextFixed(0, total);
        Fixed sum = 0;
        for (var i = 0; i < randomableObjects.Count; i++)
        {
            var (item, weight) = randomableObjects[i];
            sum += weight;
            if (sum < drawn)
                continue;
            if (removeItem)
                randomableObjects.RemoveAt(i);
            return item;
        }
        return default;
    }
}
