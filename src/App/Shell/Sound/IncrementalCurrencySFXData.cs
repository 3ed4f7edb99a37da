using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Tracks which step of the scale the next collected coin plays.
public sealed class IncrementalCurrencySFXData
{
    /// Coins per step of the scale.
    private const int MaxCurrencyPerLevel = 3;

    /// Seconds of real time; after a longer pause the scale begins anew.
    private const double MaxTimeframe = 0.5;

    private int level;
    private int count;
    private double? timestamp;

    public int NextStep()
    {
        var now = Show.Clock.Real;
        if (timestamp is { } last && now >= last + MaxTimeframe)
            (level, count) = (0, 0);
        timestamp = now;
        var step = level;
        if (++count == MaxCurrencyPerLevel)
            (level, count) = (level + 1, 0);
        return step;
    }
}
