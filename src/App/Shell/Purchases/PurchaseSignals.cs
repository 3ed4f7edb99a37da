namespace Cairnfall.App.Shell;

/// The store is ready and knows its prices.
public sealed class IAPInitializedSignal : KelSignal;

/// A purchase of this product begins. The source holds the loading overlay until it ends.
public sealed class PurchaseInitiatedSignal : KelSignal<AsyncLoaderSource, string>;

/// A purchase has ended. On Success, credit the goods before returning: the save is written right afterwards.
public sealed class PurchaseCompleteSignal : KelSignal<AsyncLoaderSource, PurchaseResultData>;

public enum PurchaseStatus { Success, Failure }

/// The transaction id of a failure is empty.
public sealed record PurchaseResultData(string TransactionId, string ProductId, PurchaseStatus Status)
{
    public decimal Price { get; init; }

    /// ISO code.
    public string Currency { get; init; } = "";

    /// A non-consumable product that had been bought before.
    public bool IsRestore { get; init; }
}
