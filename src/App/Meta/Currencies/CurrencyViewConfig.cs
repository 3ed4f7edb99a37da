using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

public sealed record CurrencyViewData(CurrencyType CurrencyType, Color CurrencyColor, string CurrencyName);

/// <summary>What the screens call each currency, and the colour of its cards: one row for each entry of words/currencies.</summary>
public sealed class CurrencyViewConfig : AbstractConfig
{
    private static readonly EconomyConfig colors = new();

    private readonly List<CurrencyViewData> currencies =
        [.. Words.Of("currencies").entries.Select(entry => Row(Enum.Parse<CurrencyType>(entry.Key), entry.Value.name))];

    public CurrencyViewData? GetCurrencyData(CurrencyType type) => currencies.Find(row => row.CurrencyType == type);

    public string GetCurrencyName(CurrencyType type) => GetCurrencyData(type)?.CurrencyName ?? $"{type}";

    public Color GetCurrencyColor(CurrencyType type) => GetCurrencyData(type)?.CurrencyColor ?? Color.White;

    private static CurrencyViewData Row(CurrencyType type, string name) => new(type, colors.GetCurrencyColor(type), name);
}
