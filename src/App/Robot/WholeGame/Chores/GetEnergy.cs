using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Robot;

/// <summary>
/// When the energy is too low for a match: watches the advert, or pays with gems that play has brought. Without either, the
/// rounds go on without a match until the energy has come back.
/// </summary>
internal sealed class GetEnergy : Chore
{
    [Inject] private readonly EnergyModel energy = null!;
    [Inject] private readonly EconomyModel economy = null!;

    public override bool IsDue => energy.Energy.Current < energy.EnergyPlayCost
        && (energy.IsEnergyAdEnabled || economy.HasEnoughCurrency(energy.EnergyOffersConfig.GemCost, CurrencyType.Gems));

    public override IEnumerable<Step> Steps()
    {
        yield return Press<EnergyCurrencyAmountView>();
        yield return energy.IsEnergyAdEnabled ? Press<BuyEnergyWithAdButton>() : Press<BuyEnergyWithGemsButton>();
    }
}
