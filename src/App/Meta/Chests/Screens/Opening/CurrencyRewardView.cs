using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public sealed class CurrencyRewardView : BaseRewardView
{
    public void Initialize(string name, int amount, Icon icon, Color color)
    {
        Name.Text = name;
        Amount.Text = $"{amount}";
        SetIcon(icon);
        SetHue(new Hue(Color.Lerp(color, Color.White, 0.1f), Color.Lerp(color, Palette.Violet.Full, 0.3f)));
    }
}

public sealed class CurrencyRewardFactory : KelFactory<CurrencyRewardView>
{
    [Inject] private readonly ChestIconConfig chestIconConfig = null!;
    [Inject] private readonly CurrencyViewConfig currencyViewConfig = null!;

    public CurrencyRewardView CreateChestReward(ChestType chestType, CurrencyType currency, int amount)
    {
        var card = GetInstance();
        card.Initialize(currencyViewConfig.GetCurrencyName(currency), amount, chestIconConfig.GetCurrencyIcon(chestType, currency),
            currencyViewConfig.GetCurrencyColor(currency));
        return card;
    }
}
