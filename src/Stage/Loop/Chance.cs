namespace Cairnfall.Stage;

/// Random numbers for looks and menus, different in every run unless a seed is given. The simulation has its own.
public sealed class Chance(int? seed = null)
{
    private const int Steps = 1 << 24;

    private Random random = seed is { } given ? new(given) : new();

    /// Makes all later draws repeatable.
    public void Restart(int newSeed) => random = new(newSeed);

    /// A generator of its own, seeded from this one.
    public Random Split() => new(random.Next());

    /// From a up to, but not including, b; a when they are equal.
    public int Integer(int a, int b) => random.Next(a, b);

    /// Both ends are possible.
    public float Float(float a, float b) => float.Lerp(a, b, random.Next(Steps + 1) / (float)Steps);

    /// A uniformly random element.
    public T Of<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];
}
