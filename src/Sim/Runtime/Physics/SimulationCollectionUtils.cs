namespace Cairnfall.Sim;

public static class SimulationCollectionUtils
{
    /// <summary>A uniform draw. The array must not be empty.</summary>
    public static T PickRandom<T>(T[] array, Frame frame) => array[frame.Rng.NextInt(0, array.Length)];
}
