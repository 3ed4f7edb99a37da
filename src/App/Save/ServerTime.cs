using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Save;

/// <summary>The UTC clock of all that outlasts a match. It runs on from the time last set and leaps when the device's clock does.</summary>
public static class ServerTime
{
    public const int MS_IN_SEC = 1000;

    /// <summary>Smaller steps of the device's clock are corrections, not leaps.</summary>
    private static readonly TimeSpan leap = TimeSpan.FromMinutes(1);

    public static DateTime Epoch => DateTimeExtension.Epoch;

    public static Action<DateTime>? OnServerTimeUpdated
    {
        get => PerShow<Setting>.Current.Updated;
        set => PerShow<Setting>.Current.Updated = value;
    }

    public static DateTime Now
    {
        get
        {
            var (set, at) = (PerShow<Setting>.Current.Time, PerShow<Setting>.Current.At);
            return set.AddMilliseconds(Math.Round((Show.Clock.Real - at) * MS_IN_SEC, MidpointRounding.AwayFromZero));
        }
    }

    /// <summary>Milliseconds since 1970: the form in which saves keep times.</summary>
    public static long Timestamp => ToTimestamp(Now);

    public static long ToTimestamp(DateTime dateTime) => (dateTime - Epoch).Ticks / TimeSpan.TicksPerMillisecond;
    public static DateTime FromTimestamp(long timestamp) => Epoch.AddMilliseconds(timestamp);

    public static void UpdateTime(DateTime serverTime)
    {
        var setting = PerShow<Setting>.Current;
        setting.Time = DateTime.SpecifyKind(serverTime, DateTimeKind.Utc);
        setting.At = Show.Clock.Real;
        setting.Updated?.Invoke(serverTime);
    }

    /// <summary>
    /// Checks once a second whether the device's clock has leapt against the show's time, and leaps with it. That happens when the user
    /// sets the device's clock, and when the computer has slept, since on most systems the show's time stands still meanwhile.
    /// </summary>
    public static IEnumerable<Wait> FollowDevice()
    {
        for (var offset = DeviceOffset; ; offset = DeviceOffset)
        {
            yield return Wait.RealSeconds(1);
            // If the process was suspended within this frame, the show's time catches up only in the next.
            if ((DeviceOffset - offset).Duration() > leap)
                yield return Wait.NextFrame;
            var difference = DeviceOffset - offset;
            if (difference.Duration() > leap)
                UpdateTime(Now + difference);
        }
    }

    /// <summary>The end of today; in its last two seconds, the end of tomorrow, so that no timer expires at once.</summary>
    public static long EndOfDayTimestamp
    {
        get
        {
            var (now, seconds) = (Now, SecondsUntil(Now.EndOfDay()));
            if (seconds <= 2)
                seconds = SecondsUntil(now.AddDays(1).EndOfDay());
            return Timestamp + seconds * MS_IN_SEC;
        }
    }

    private static TimeSpan DeviceOffset => Show.Device.Now - Epoch - TimeSpan.FromSeconds(Show.Clock.Real);

    private static long SecondsUntil(DateTime time) => (time - Now).Ticks / TimeSpan.TicksPerSecond + 1;

    private sealed class Setting
    {
        public DateTime Time { get; set; }
        public Action<DateTime>? Updated { get; set; }

        /// <summary>When `Time` was set, in seconds of the show's real time.</summary>
        public double At { get; set; }
    }
}
