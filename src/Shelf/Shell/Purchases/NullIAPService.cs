using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>Sells everything at once and for nothing. For tests.</summary>
public sealed class NullIAPService : IIAPService
{
    public Action? OnIAPInitialized { get; set; }
    public Action<PurchaseResultData>? OnPurchase { get; set; }

    public void Init(IReadOnlyList<string> consumables, IReadOnlyList<string> nonConsumables) => OnIAPInitialized?.Invoke();
    public void PurchaseProduct(string productId) => OnPurchase?.Invoke(new PurchaseResultData("", productId, PurchaseStatus.Success));
    public void ConfirmPurchase(string transactionId) { }
    public void RestorePurchases() { }
    public string GetPriceString(string productId) => "";
    public float GetPrice(string productId) => 0;
}
