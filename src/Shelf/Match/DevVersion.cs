namespace Cairnfall.Shelf;

public static class DevVersion
{
    /// <summary>No match runs with the developer flag, which would let a second player send developer commands.</summary>
    public static bool IsDevVersion() => false;
}
