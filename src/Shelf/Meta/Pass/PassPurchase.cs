using Cairnfall.App.Meta;

namespace Cairnfall.Shelf;

/// <summary>Buys the season's own product. The shop sells the gold pass, which does the same for the player.</summary>
public static class PassPurchase
{
    extension(BattlePassModel pass)
    {
        public string GetBattlePassPrice(IAPModel iapModel) => iapModel.GetPriceString(pass.ProductId);
        public void BuyBattlePass(IAPModel iapModel) => iapModel.PurchaseProduct(pass.ProductId);
    }
}
