using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

public sealed class AdButtonTests : Stand
{
    [Fact]
    public void A_button_that_offers_an_advert_is_locked_while_there_is_none()
    {
        var adverts = new Adverts();
        Camp(module =>
        {
            module.Binder.BindValue<IAdsModel>(adverts);
            module.Binder.Bind<KelButtonClickedSignal>();
            module.Mediators.Bind<KelButton, Offer>();
        });
        var button = new SceneObject("Offer").Add<KelButton>();
        Frames(1);
        Assert.Equal(ButtonState.Locked, button.State);
        adverts.Has = true;
        Frames(1);
        Assert.Equal(ButtonState.Highlighted, button.State);
    }

    private sealed class Adverts : IAdsModel
    {
        public bool Has { get; set; }
        public bool CanShow(string placement) => Has && placement == "Chest";
    }

    private sealed class Offer : KelAdButtonMediator<KelButton>
    {
        protected override string AdPlacementId => "Chest";
        protected override void OnCanShowAd() => view.State = ButtonState.Highlighted;
        protected override void OnClick() { }
    }
}
