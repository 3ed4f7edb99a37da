namespace Cairnfall.App.Shell;

/// A button that offers something for an advert. It is locked as long as there is none to show.
public abstract class KelAdButtonMediator<TButton> : KelButtonMediator<TButton> where TButton : KelButton
{
    [Inject] private readonly IAdsModel adsModel = null!;

    /// Unknown before the first look, so that the button is locked or opened in any case.
    private bool? canShowAd;

    /// Empty: it offers nothing now.
    protected abstract string AdPlacementId { get; }

    public override void OnUpdate()
    {
        if (AdPlacementId is not { Length: > 0 } placement)
            return;
        var canShow = adsModel.CanShow(placement);
        if (canShow == canShowAd)
            return;
        canShowAd = canShow;
        if (canShow)
            OnCanShowAd();
        else
            view.State = ButtonState.Locked;
    }

    /// There is an advert again.
    protected abstract void OnCanShowAd();
}
