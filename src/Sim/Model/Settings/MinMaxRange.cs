namespace Cairnfall.Sim;

public abstract class MinMaxRange<T>
{
    public T min = default!;
    public T max = default!;
}

public sealed class FixedMinMax : MinMaxRange<Fixed>;

public sealed class IntMinMax : MinMaxRange<int>;
