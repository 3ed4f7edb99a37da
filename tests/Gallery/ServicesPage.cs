/*
 * Opens pages on which the application's services draw their own views. Each Build method gives
 * Open a callback; Open adds a ServicesView with it, whose Context installs the modules and, once
 * the bindings are made, calls back with the injection binder. The callback then fetches its
 * services from that binder and sets them going, so that the page shows something without any
 * input.
 */
using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>What the services show: tooltips and floating texts, and the pictures of the stand-ins for store and adverts.</summary>
internal static class ServicesPage
{
    /// <summary>Every button can be pressed; one tooltip and one floating text come by themselves.</summary>
    public static void BuildTooltips() => Open(binder =>
    {
        var page = Canvas.Create("Page").Rect;
        page.AddRect("Backdrop").Object.Add<CairnPicture>();
        var locked = AddButton(page, "Locked", At.Left, 420);
        locked.State = ButtonState.Locked;
        locked.Object.Add(new InfoTextTriggerButton { Text = "Opens at 20 trophies" });
        // The sign of x moves each button inwards from its corner: 200 from a left one, -200 from
        // a right one.
        foreach (var (corner, x) in new[] { (At.UpperLeft, 200), (At.UpperRight, -200), (At.LowerRight, -200) })
            AddButton(page, "Tooltip", corner, x).Object.Add(new TooltipTriggerView { Text = "Stays inside the window." });
        var skill = AddButton(page, "Skill", At.Center, 300);
        skill.Object.Add(new TooltipTriggerView { Text = "Arrows rain on the spot you aim at, and all below them walks more slowly." });

        // Sends the signal directly, with the skill button's text and screen area, so the tooltip
        // comes without a pointer over the button.
        binder.Get<ShowTooltipSignal>().Dispatch(skill.Object.Get<TooltipTriggerView>()!.Text, skill.Rect.ScreenArea);
        Show.Tweens.After(0.3f, () => binder.Get<InfoTextFactory>().CreateInfoText(new InfoTextData("Opens at 20 trophies", locked.Rect)));
    });

    public static void BuildPurchase() => Open(binder =>
    {
        Canvas.Create("Page").Rect.AddRect("Backdrop").Object.Add<CairnPicture>();
        var store = binder.Get<IStore>();
        // The purchase is requested in the callback passed to Start and not after the call, so it
        // waits until the store calls back.
        store.Start(["gems.xl"], [], _ => store.Buy("gems.xl"));
    });

    public static void BuildAdvert() => Open(binder => binder.Get<IAdvertService>().Show("rewarded", AdsConfig.DailyDeal));

    private static KelButton AddButton(Rect page, string text, Vector2 at, float x)
    {
        var button = page.AddButton<KelButton>(text, text, Palette.Blue);
        // The y offset leads inwards from the edge: an at.Y of 1 gives -100, 0 gives 100, and the
        // middle, 0.5, gives 0. The caller chooses x itself.
        button.Rect.PinCenter(at, x, (0.5f - at.Y) * 200, ButtonSize.Dialog.Width, ButtonSize.Dialog.Height);
        return button;
    }

    /// <summary>
    /// The callback goes in through the initialiser, before the view joins the root, because the
    /// context needs it as soon as its bindings are done. The tooltip view and the info texts are
    /// created on the same root.
    /// </summary>
    private static void Open(Action<InjectionBinder> begin)
    {
        AppContexts.Root(new StartOptions()).Copy();
        var root = new SceneObject("Services");
        root.Add(new ServicesView { Begin = begin });
        TooltipView.Create(root);
        InfoTextFactory.Create(root);
    }

    private sealed class ServicesView : KelContextView<Context>
    {
        public required Action<InjectionBinder> Begin { get; init; }
    }

    private sealed class Context : KelContext<EmptyContextInitializer>
    {
        protected override void AddModules()
        {
            Add<LocalizationModule>();
            Add<TooltipModule>();
            Add<InfoTextModule>();
        }

        /// <summary>
        /// The cast holds because Context is private and serves only as the type argument of
        /// ServicesView. Begin may ask the binder for services here, since the modules have been
        /// added by now.
        /// </summary>
        protected override void PostBindings() => ((ServicesView)View).Begin(InjectionBinder);
    }
}
