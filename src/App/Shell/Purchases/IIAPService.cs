namespace Cairnfall.App.Shell;

/// The store as the purchase model sees it.
public interface IIAPService
{
    Action? OnIAPInitialized { get; set; }

    /// Called for every purchase that ends, and at the start for each one that was never confirmed.
    Action<PurchaseResultData>? OnPurchase { get; set; }

    void Init(IReadOnlyList<string> consumables, IReadOnlyList<string> nonConsumables);
    void PurchaseProduct(string productId);

    /// The goods are credited and on the disk.
    void ConfirmPurchase(string transactionId);

    void RestorePurchases();

    /// Empty and 0 while the store is not ready, and for a product that it does not know.
    string GetPriceString(string productId);
    float GetPrice(string productId);
}
