namespace Cairnfall.Shelf;

public static class DevVersion
{
    /// No match runs with the developer flag, which would let a second player send developer commands.
    public static bool IsDevVersion() => false;
}
