using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The result of a purchase. Transaction is null when nothing was bought; Reason then says why, for example "cancelled".</summary>
public sealed record StoreOutcome(string Product, string? Transaction, decimal Price, string Currency, string Reason = "")
{
    public const string Cancelled = "cancelled";
}

/// <summary>Sells things for money.</summary>
public interface IStore
{
    /// <summary>A purchase has ended, also one of an earlier run that was never confirmed.</summary>
    event Action<StoreOutcome>? Sold;

    /// <summary>Answers with the reason if the store does not open.</summary>
    void Start(IReadOnlyList<string> consumables, IReadOnlyList<string> nonConsumables, Action<string?> answer);
    void Buy(string product);

    /// <summary>Call when the goods are credited and saved; until then the store reports the purchase again at each start.</summary>
    void Confirm(string transaction);

    bool Knows(string product);

    /// <summary>Empty as long as the store does not know the product.</summary>
    string PriceText(string product);

    /// <summary>0 as long as the store does not know the product.</summary>
    decimal Price(string product);

    void Restore(Action<bool> answer);
}

/// <summary>The local stand-in for the store: asks for confirmation, and no money moves.</summary>
public sealed class LocalStore(IAPConfig prices) : IStore
{
    private const string Pending = "LocalStore.Pending";
    private const string NoCurrency = "XXX";

    private readonly HashSet<string> products = [];
    private bool isReady;

    public event Action<StoreOutcome>? Sold;

    public bool IsNeverReady { get; set; }
    public bool FailsToStart { get; set; }

    /// <summary>Fails one purchase, then resets.</summary>
    public bool FailsNextPurchase { get; set; }

    /// <summary>In seconds.</summary>
    public float Delay { get; set; }

    public void Start(IReadOnlyList<string> consumables, IReadOnlyList<string> nonConsumables, Action<string?> answer)
    {
        products.UnionWith([.. consumables, .. nonConsumables]);
        if (IsNeverReady)
            return;
        Reply.Later(() =>
        {
            isReady = !FailsToStart;
            answer(isReady ? null : "Unavailable");
            foreach (var (transaction, product) in isReady ? Unconfirmed : [])
                Sold?.Invoke(new StoreOutcome(product, transaction, 0, NoCurrency));
        });
    }

    public void Buy(string product)
    {
        if (!isReady || !Knows(product))
        {
            Reply.Later(() => Fail(product, isReady ? "unknown product" : "not ready"));
            return;
        }
        var price = prices.GetProduct(product)?.DefaultPriceString ?? "";
        Reply.Later(() => PurchasePicture.Open(Words.Of("products")[product].name, price,
            bought: () => Reply.Later(() => Finish(product), Delay),
            cancelled: () => Fail(product, StoreOutcome.Cancelled)));
    }

    public void Confirm(string transaction)
    {
        var unconfirmed = Unconfirmed;
        unconfirmed.Remove(transaction);
        Unconfirmed = unconfirmed;
    }

    public bool Knows(string product) => products.Contains(product);
    public string PriceText(string product) => "";
    public decimal Price(string product) => 0;
    public void Restore(Action<bool> answer) => Reply.Later(() => answer(isReady));

    /// <summary>Unconfirmed products by transaction, persisted apart from the game's save.</summary>
    private static Dictionary<string, string> Unconfirmed
    {
        get => Json.Read<Dictionary<string, string>>(Show.Preferences.Get(Pending)) ?? [];
        set
        {
            Show.Preferences.Set(Pending, Json.Write(value));
            Show.Preferences.Store();
        }
    }

    private void Finish(string product)
    {
        if (FailsNextPurchase)
        {
            FailsNextPurchase = false;
            Fail(product, "refused");
            return;
        }
        var transaction = Guid.NewGuid().ToString("N");
        Unconfirmed = new(Unconfirmed) { [transaction] = product };
        Sold?.Invoke(new StoreOutcome(product, transaction, 0, NoCurrency));
    }

    private void Fail(string product, string reason) => Sold?.Invoke(new StoreOutcome(product, null, 0, NoCurrency, reason));
}
