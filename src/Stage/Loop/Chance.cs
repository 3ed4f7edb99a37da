namespace Cairnfall.Stage;

/// <summary>Random numbers for looks and menus, different in every run unless a seed is given. The simulation has its own.</summary>
public sealed class Chance(int? seed = null)
{
    private const int Steps = 1 << 24;

    private Random random = seed is { } given ? new(given) : new();

    /// <summary>Makes all later draws repeatable.</summary>
    public void Restart(int newSeed) => random = new(newSeed);

    /// <summary>A generator of its own, seeded from this one.</summary>
    public Random Split() => new(random.Next());

    /// <summary>From a up to, but not including, b; a when they are equal.</summary>
    public int Integer(int a, int b) => random.Next(a, b);

    /// <summary>Both ends are possible.</summary>
    public float Float(float a, float b) => float.Lerp(a, b, random.Next(Steps + 1) / (float)Steps);

    /// <summary>A uniformly random element.</summary>
    public T Of<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];
}
