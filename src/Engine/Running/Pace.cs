namespace Cairnfall.Engine;

/// Keeps a runner's time close to the server's clock. All values are in TimeSpan ticks times ticks per second.
internal static class Pace
{
    public const long OneTick = TimeSpan.TicksPerSecond;

    /// A runner that is further behind jumps forward; one that is further ahead stands still.
    private const long FarBehind = 2 * OneTick, FarAhead = 8 * OneTick;

    /// A small error shrinks at a rate that would remove it in this time.
    private const long Settling = 30 * OneTick;

    /// The match runs at most a tenth faster or slower than real time, which the eye does not notice.
    private const int MostDrift = 10;

    /// The corrected time to simulate. `owed` includes `passed`, this frame's real time; `due` is what the server's clock asks for.
    public static long Adjust(long owed, long passed, long due)
    {
        var error = due - owed;
        if (error > FarBehind)
            return due;

        // The runner stands still: this frame's time is not added, and no whole tick is left unless it is due.
        if (error < -FarAhead)
            return long.Min(owed - passed, long.Max(due, OneTick - 1));
        return owed + long.Clamp(error * long.Min(passed, Settling) / Settling, -passed / MostDrift, passed / MostDrift);
    }
}
