using System.Numerics;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// <summary>A balance was written; carries the difference, which is negative for a spending.</summary>
public sealed class CurrencyChangedSignal : KelSignal<CurrencyType, long>;

/// <summary>An income was added to its balance.</summary>
public sealed class AddCurrencySignal : KelSignal<CurrencyType, long>;

/// <summary>The last signal of an income.</summary>
public sealed class CurrencyReceivedSignal : KelSignal<CurrencyType, long, AnalyticsSource>;

/// <summary>The last signal of a spending.</summary>
public sealed class CurrencySpentSignal : KelSignal<CurrencyType, long, AnalyticsTarget>;

/// <summary>Opens the not-enough-currency window.</summary>
public sealed class ShowNoCurrencySignal : KelSignal<CurrencyType>
{
    public void Dispatch(PriceCurrency price) => Dispatch(price.ToCurrencyType());
}

/// <summary>An amount that is already credited will fly to its counter later, which waits at the old balance until then.</summary>
public sealed class CurrencyHeldBackSignal : KelSignal<CurrencyType, long>;

/// <summary>An already credited amount flies to its counter: from a point of the window in pixels, after a delay in seconds.</summary>
public sealed class CurrencyCollectedSignal : KelSignal<CurrencyType, int, Vector2, float>;

/// <summary>The first sign of a swarm has reached its counter. Carries the amount of the whole swarm.</summary>
public sealed class CurrencyParticleReachTargetSignal : KelSignal<CurrencyType, float>;
