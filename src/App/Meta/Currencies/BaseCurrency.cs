using System.Numerics;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// <summary>One spendable currency: a view of its balance in the player save that announces every change.</summary>
public abstract class BaseCurrency(CurrencyType type)
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly EconomyConfig economyConfig = null!;
    [Inject] private readonly CurrencyChangedSignal currencyChangedSignal = null!;
    [Inject] private readonly ShowNoCurrencySignal showNoCurrencySignal = null!;
    [Inject] private readonly CurrencyCollectedSignal currencyCollectedSignal = null!;
    [Inject] private readonly AddCurrencySignal addCurrencySignal = null!;

    public CurrencyType CurrencyType => type;
    public Icon Icon => economyConfig.GetCurrencyIcon(type);

    public long Amount
    {
        get => playerSaveModel.GetCurrencyAmount(type);
        private set
        {
            var previous = Amount;
            playerSaveModel.SetCurrencyAmount(type, value);
            currencyChangedSignal.Dispatch(type, value - previous);
        }
    }

    public void Add(long value, Vector2? from = null)
    {
        Amount += value;
        addCurrencySignal.Dispatch(type, value);
        if (from is { } start)
            currencyCollectedSignal.Dispatch(type, (int)value, start, 0);
    }

    public bool TryRemove(long value)
    {
        if (Amount < value)
        {
            showNoCurrencySignal.Dispatch(type);
            return false;
        }
        Amount -= value;
        return true;
    }
}

public sealed class CoinCurrency() : BaseCurrency(CurrencyType.Coins);
public sealed class GemCurrency() : BaseCurrency(CurrencyType.Gems);
public sealed class HeroTokenCurrency() : BaseCurrency(CurrencyType.HeroTokens);
public sealed class EnergyCurrency() : BaseCurrency(CurrencyType.Energy);
