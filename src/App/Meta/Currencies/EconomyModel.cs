using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// The origin of a currency gain.
public enum CurrencySource { None, Gameplay }

/// Changes the player's currency balances.
public sealed class EconomyModel
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;

    public void AddCurrency(CurrencyType type, long amount, CurrencySource source)
        => playerSaveModel.SetCurrencyAmount(type, playerSaveModel.GetCurrencyAmount(type) + amount);
}

public sealed class EconomyModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<EconomyModel>().Shared();
}
