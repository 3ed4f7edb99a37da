namespace Cairnfall.App.Shell;

public enum AdResult { None, Finished, Skipped, Failed }

/// An advert covers the screen.
public sealed class AdShownSignal : KelSignal<string>;

/// An advert has closed; carries its placement and result.
public sealed class AdCompleteSignal : KelSignal<string, AdResult>;

/// Offers something for watching an advert.
public interface IAdsModel
{
    bool CanShow(string placement);
}

/// An IAdsModel that never has an advert.
public sealed class NoAdsModel : IAdsModel
{
    public bool CanShow(string placement) => false;
}

public sealed class AdsModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<AdShownSignal>().Shared();
        injectionBinder.Bind<AdCompleteSignal>().Shared();
        injectionBinder.Bind<IAdsModel, NoAdsModel>().Shared();
    }
}
