namespace Cairnfall.Sim;

public enum BlackboardComparison { None = 0, LessThan = 1, LessThanOrEqualTo = 2, MoreThan = 3, MoreThanOrEqualTo = 4, EqualTo = 5 }

internal static class BlackboardComparisons
{
    /// <summary>BlackboardComparison.None is always false.</summary>
    public static bool Holds(this BlackboardComparison comparison, Fixed value, Fixed desired) => comparison switch
    {
        BlackboardComparison.LessThan => value < desired,
        BlackboardComparison.LessThanOrEqualTo => value <= desired,
        BlackboardComparison.MoreThan => value > desired,
        BlackboardComparison.MoreThanOrEqualTo => value >= desired,
        BlackboardComparison.EqualTo => value == desired,
        _ => false,
    };
}
