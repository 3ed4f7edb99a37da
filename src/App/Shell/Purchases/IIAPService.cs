namespace Cairnfall.App.Shell;

/// <summary>The store as the purchase model sees it.</summary>
public interface IIAPService
{
    Action? OnIAPInitialized { get; set; }

    /// <summary>Called for every purchase that ends, and at the start for each one that was never confirmed.</summary>
    Action<PurchaseResultData>? OnPurchase { get; set; }

    void Init(IReadOnlyList<string> consumables, IReadOnlyList<string> nonConsumables);
    void PurchaseProduct(string productId);

    /// <summary>Call it when the goods are credited and saved.</summary>
    void ConfirmPurchase(string transactionId);

    void RestorePurchases();

    /// <summary>Empty while the store is not ready, and for a product that it does not know.</summary>
    string GetPriceString(string productId);

    /// <summary>0 while the store is not ready, and for a product that it does not know.</summary>
    float GetPrice(string productId);
}
