namespace Cairnfall.App.Save;

public enum CurrencyType { None = 0, Coins = 1, Gems = 2, HeroTokens = 3, HeroCards = 4, Energy = 10 }

/// <summary>The player's balance of each currency.</summary>
public sealed class Currency
{
    public long Coins { get; set; }
    public long Gems { get; set; }
    public long HeroTokens { get; set; }
    public long Energy { get; set; }
}
