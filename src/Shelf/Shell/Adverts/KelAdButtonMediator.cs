using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>A button that offers something for an advert. It is locked as long as there is none to show.</summary>
public abstract class KelAdButtonMediator<TButton>(IAdsModel adsModel) : KelButtonMediator<TButton> where TButton : KelButton
{
    /// <summary>Null before the first check, so that the first check always sets the button's state.</summary>
    private bool? canShowAd;

    /// <summary>Empty while the button offers nothing.</summary>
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

    /// <summary>Called when an advert becomes available.</summary>
    protected abstract void OnCanShowAd();
}
