using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// What the screens call each currency, and the colour of its cards.
public sealed class CurrencyViewConfig : AbstractConfig
{
    private static readonly EconomyConfig colors = new();

    public string GetCurrencyName(CurrencyType type) => Words.Of("currencies")[type].name;

    public Color GetCurrencyColor(CurrencyType type) => colors.GetCurrencyColor(type);
}
