namespace Cairnfall.App.Shell;

/// <summary>The store is ready and knows its prices.</summary>
public sealed class IAPInitializedSignal : KelSignal;

/// <summary>A purchase of this product begins. The source holds the loading overlay until it ends.</summary>
public sealed class PurchaseInitiatedSignal : KelSignal<AsyncLoaderSource, string>;

/// <summary>A purchase has ended. On Success, credit the goods before returning: the save is written right afterwards.</summary>
public sealed class PurchaseCompleteSignal : KelSignal<AsyncLoaderSource, PurchaseResultData>;

public enum PurchaseStatus { Success, Failure }

/// <summary>The transaction id of a failure is empty.</summary>
public sealed record PurchaseResultData(string TransactionId, string ProductId, PurchaseStatus Status)
{
    public decimal Price { get; init; }

    /// <summary>ISO code.</summary>
    public string Currency { get; init; } = "";

    /// <summary>A non-consumable product that had been bought before.</summary>
    public bool IsRestore { get; init; }
}
