namespace Cairnfall.Engine;

/// <summary>Keeps a runner's time close to the server's clock. All values are in TimeSpan ticks times ticks per second.</summary>
internal static class Pace
{
    public const long OneTick = TimeSpan.TicksPerSecond;

    /// <summary>A runner that is further behind jumps forward; one that is further ahead stands still.</summary>
    private const long FarBehind = 2 * OneTick, FarAhead = 8 * OneTick;

    /// <summary>A small error shrinks at a rate that would remove it in this time.</summary>
    private const long Settling = 30 * OneTick;

    /// <summary>The match runs at most a tenth faster or slower than real time, which the eye does not notice.</summary>
    private const int MostDrift = 10;

    /// <summary>The corrected time to simulate. `owed` includes `passed`, this frame's time; `due` follows the server's clock.</summary>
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
