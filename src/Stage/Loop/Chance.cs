namespace Cairnfall.Stage;

/// Luck for looks and menus, different in every run. The match has its own.
public sealed class Chance
{
    private readonly Random random = new();

    /// From a up to, but not including, b; a when they are equal.
    public int Integer(int a, int b) => random.Next(a, b);

    /// Both ends are possible.
    public float Float(float a, float b) => a + (b - a) * random.Next(1 << 24) / ((1 << 24) - 1);
}
