using System.Numerics;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// A balance was written; carries the difference, which is negative for a spending.
public sealed class CurrencyChangedSignal : KelSignal<CurrencyType, long>;

/// An income was added to its balance.
public sealed class AddCurrencySignal : KelSignal<CurrencyType, long>;

/// The last signal of an income.
public sealed class CurrencyReceivedSignal : KelSignal<CurrencyType, long, AnalyticsSource>;

/// The last signal of a spending.
public sealed class CurrencySpentSignal : KelSignal<CurrencyType, long, AnalyticsTarget>;

/// Opens the not-enough-currency window.
public sealed class ShowNoCurrencySignal : KelSignal<CurrencyType>
{
    public void Dispatch(PriceCurrency price) => Dispatch(price.ToCurrencyType());
}

/// An amount that is already credited will fly to its counter later, which waits at the old balance until then.
public sealed class CurrencyHeldBackSignal : KelSignal<CurrencyType, long>;

/// An amount that is already credited flies to its counter: from a point of the window in pixels, after a delay in seconds.
public sealed class CurrencyCollectedSignal : KelSignal<CurrencyType, int, Vector2, float>;

/// A flying particle has arrived with its share of the amount.
public sealed class CurrencyParticleReachTargetSignal : KelSignal<CurrencyType, float>;
