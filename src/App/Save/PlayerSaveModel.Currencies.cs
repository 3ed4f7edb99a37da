using Cairnfall.App.Shell;

namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    /// <summary>0 means none.</summary>
    public long NextEnergyRefillTimestamp
    {
        get => save?.NextEnergyRefillTimestamp ?? 0;
        set => ChangeIf(NextEnergyRefillTimestamp != value, save => save.NextEnergyRefillTimestamp = value);
    }

    /// <summary>0 means none.</summary>
    public long NextEnergyAdTimestamp
    {
        get => save?.NextEnergyAdTimestamp ?? 0;
        set => ChangeIf(NextEnergyAdTimestamp != value, save => save.NextEnergyAdTimestamp = value);
    }

    private Currency Balances => save is null ? new Currency() : save.Currency ??= new Currency();

    public long GetCurrencyAmount(CurrencyType type) => type switch
    {
        CurrencyType.Coins => Balances.Coins,
        CurrencyType.Gems => Balances.Gems,
        CurrencyType.HeroTokens => Balances.HeroTokens,
        CurrencyType.Energy => Balances.Energy,
        _ => 0,
    };

    public void SetCurrencyAmount(CurrencyType type, long value) => Change(_ =>
    {
        switch (type)
        {
            case CurrencyType.Coins: Balances.Coins = value; break;
            case CurrencyType.Gems: Balances.Gems = value; break;
            case CurrencyType.HeroTokens: Balances.HeroTokens = value; break;
            case CurrencyType.Energy: Balances.Energy = value; break;
            default: AppLog.LogError("Can't set non existent currency amount!"); break;
        }
    });
}
