using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Reports an income or a spending, such as "CoinsReceived" or "TokensSpent".
public abstract class CurrencyAnalyticsCommand : KelCommand
{
    [Inject] private readonly CurrencyType type = default;
    [Inject] private readonly long amount = 0;
    [Inject] private readonly IAnalyticsService analytics = null!;

    protected void Report(string verb, string reasonName, Enum reason)
    {
        var noun = type switch
        {
            CurrencyType.Coins => "Coins",
            CurrencyType.Gems => "Gems",
            CurrencyType.HeroTokens => "Tokens",
            CurrencyType.Energy => "Energy",
            _ => "Unknown",
        };
        analytics.LogEvent(AnalyticsEvent.Create(noun + verb).Parameter(reasonName, reason).Parameter("amount", (float)amount));
    }
}

public sealed class CurrencyReceivedAnalyticsCommand : CurrencyAnalyticsCommand
{
    [Inject] private readonly AnalyticsSource source = default;

    public override void Execute() => Report("Received", "source", source);
}

public sealed class CurrencySpentAnalyticsCommand : CurrencyAnalyticsCommand
{
    [Inject] private readonly AnalyticsTarget target = default;

    public override void Execute() => Report("Spent", "target", target);
}
