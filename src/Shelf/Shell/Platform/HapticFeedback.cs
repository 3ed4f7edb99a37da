using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Vibration with a switch of its own. A desktop has no motor, so only the time of a continuous one is kept.</summary>
public static class HapticFeedback
{
    /// <summary>Seconds after which an open-ended vibration stops.</summary>
    private const float SAFEGUARD = 10;

    private static readonly BoolPP enabled = new("KelSDK.Haptic.enabled", defaultValue: true);

    public static bool Enabled
    {
        get => enabled;
        set
        {
            if (!value)
                EndContinous();
            enabled.Value = value;
        }
    }

    public static bool IsContinuous => Latest.Current is { IsRunning: true };

    private static Run Latest => PerShow<Run>.Current;

    // Each returns whether the switch allows the tap.
    public static bool TriggerSingleLight() => Enabled;
    public static bool TriggerSingleMedium() => Enabled;
    public static bool TriggerSingleHeavy() => Enabled;

    /// <summary>Does nothing while another vibration runs. With 0 seconds or less it runs until it is ended.</summary>
    public static void TriggerContinous(float length)
    {
        if (Enabled && !IsContinuous)
            Latest.Current = Show.Routines.StartGlobal(Hold(length > 0 ? length : SAFEGUARD));
    }

    public static void EndContinous() => Latest.Current?.Stop();

    private static IEnumerable<Wait> Hold(float seconds)
    {
        var end = Show.Clock.Real + seconds;
        while (Show.Clock.Real < end)
            yield return Wait.EndOfFrame;
    }

    private sealed class Run
    {
        public Routine? Current { get; set; }
    }
}
