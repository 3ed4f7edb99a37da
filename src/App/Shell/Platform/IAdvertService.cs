namespace Cairnfall.App.Shell;

public enum AdvertNews { Loaded, LoadFailed, Displayed, DisplayFailed, Clicked, Rewarded, Hidden, RevenuePaid }

/// <summary>What the player is reported to have agreed to.</summary>
public sealed record AdvertConsent(bool HasConsented, bool IsAgeRestricted, bool RefusesSale);

/// <summary>The advertising service: it shows adverts, one unit for each kind.</summary>
public interface IAdvertService
{
    /// <summary>The unit and its event. A watched rewarded advert is Rewarded and then Hidden, one closed early only Hidden.</summary>
    event Action<string, AdvertNews>? Told;

    AdvertConsent? Consent { get; set; }

    void Start(string applicationKey, Action started);

    /// <summary>Opens the service's own diagnostics, if it has any.</summary>
    void OpenDebugger();

    void Load(AdType type, string unit);
    bool IsReady(string unit);
    void Show(string unit, string placement);

    /// <summary>Null hides the banner.</summary>
    void SetBanner(string unit, string? placement);

    /// <summary>In density-independent points.</summary>
    float BannerHeight { get; }
}

/// <summary>Shows a picture that says it is a placeholder. It has rewarded adverts only, no interstitials and no banner.</summary>
public sealed class LocalAdvertService : IAdvertService
{
    private readonly HashSet<string> loaded = [];

    public event Action<string, AdvertNews>? Told;

    public AdvertConsent? Consent { get; set; }
    public float BannerHeight => 0;

    public bool IsNeverReady { get; set; }

    /// <summary>Answers "ready" once more and then has no advert: the adapter's cached answer is true, but showing is refused.</summary>
    public bool IsReadyButRefuses { get; set; }

    public bool FailsToDisplay { get; set; }

    /// <summary>The number of loads that are still to fail.</summary>
    public int FailsToLoad { get; set; }

    public void Start(string applicationKey, Action started) => Reply.Later(started);

    public void OpenDebugger() => AppLog.Log("[Adverts] Adverts are placeholders; there is no network to debug.");

    public void Load(AdType type, string unit)
    {
        if (type == AdType.Rewarded)
            Reply.Later(() => FinishLoading(unit));
    }

    public bool IsReady(string unit) => !IsNeverReady && (IsReadyButRefuses ? loaded.Remove(unit) : loaded.Contains(unit));

    public void Show(string unit, string placement)
    {
        loaded.Remove(unit);
        Reply.Later(() =>
        {
            if (!FailsToDisplay)
                AdvertPicture.Open(watched: () => Reward(unit), closed: () => Told?.Invoke(unit, AdvertNews.Hidden));
            Told?.Invoke(unit, FailsToDisplay ? AdvertNews.DisplayFailed : AdvertNews.Displayed);
        });
    }

    public void SetBanner(string unit, string? placement) { }

    private void FinishLoading(string unit)
    {
        if (FailsToLoad > 0)
        {
            FailsToLoad--;
            Told?.Invoke(unit, AdvertNews.LoadFailed);
            return;
        }
        loaded.Add(unit);
        Told?.Invoke(unit, AdvertNews.Loaded);
    }

    private void Reward(string unit)
    {
        Told?.Invoke(unit, AdvertNews.Rewarded);
        Told?.Invoke(unit, AdvertNews.Hidden);
    }
}
