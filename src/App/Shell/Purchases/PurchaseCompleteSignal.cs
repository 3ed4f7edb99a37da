namespace Cairnfall.App.Shell;

/// A purchase has ended, one way or the other. The source held the loading overlay meanwhile.
public sealed class PurchaseCompleteSignal : KelSignal<AsyncLoaderSource, PurchaseResultData>;

public enum PurchaseStatus { Success, Failure }

public sealed record PurchaseResultData(string TransactionId, string ProductId, PurchaseStatus Status)
{
    public decimal Price { get; init; }

    /// ISO code.
    public string Currency { get; init; } = "";

    public bool IsRestored { get; init; }
}

public sealed class IAPModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<PurchaseCompleteSignal>().Shared();
}
