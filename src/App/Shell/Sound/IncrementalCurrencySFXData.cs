using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Tracks which step of the scale the next collected coin plays.</summary>
public sealed class IncrementalCurrencySFXData
{
    /// <summary>Coins per step of the scale.</summary>
    private const int MAX_CURRENCY_PER_LEVEL = 3;

    /// <summary>Seconds of real time; after a longer pause the scale begins anew.</summary>
    private const double MAX_TIMEFRAME = 0.5;

    private int currencyLevel;
    private int currencyCount;
    private double? timestamp;

    public int NextStep()
    {
        var now = Show.Clock.Real;
        if (timestamp is { } last && now >= last + MAX_TIMEFRAME)
            (currencyLevel, currencyCount) = (0, 0);
        timestamp = now;
        var step = currencyLevel;
        if (++currencyCount == MAX_CURRENCY_PER_LEVEL)
            (currencyLevel, currencyCount) = (currencyLevel + 1, 0);
        return step;
    }
}
