namespace Cairnfall.App.Shell;

/// <summary>The price text is shown until the store has reported its own.</summary>
public sealed record ProductData(string Id, string DefaultPriceString);

/// <summary>Everything that is sold for money. The passes are consumables too: they are bought again each season.</summary>
public sealed class IAPConfig : AbstractConfig
{
    public List<ProductData> consumables =
    [
        new("gems.s", "$0.99"), new("gems.m", "$4.99"), new("gems.l", "$9.99"), new("gems.xl", "$19.99"),
        new("pass.gold", "$4.99"), new("pass.season", "$4.99"),
    ];

    public List<ProductData> nonConsumables = [];

    public ProductData? GetProduct(string id) => consumables.Concat(nonConsumables).FirstOrDefault(product => product.Id == id);

    public bool IsConsumable(string id) => consumables.Exists(product => product.Id == id);
}
