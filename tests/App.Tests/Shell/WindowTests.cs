using Cairnfall.App.Shell;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

public sealed class WindowTests : IDisposable
{
    private readonly Visit visit = new();
    private readonly WindowModel windows;
    private readonly WindowFactory factory;

    public WindowTests()
    {
        visit.Wait(2);
        windows = Visit.Get<WindowModel>();
        factory = Visit.Get<WindowFactory>();
    }

    public void Dispose() => visit.Dispose();

    [Fact]
    public void A_double_click_pays_once_and_reaches_nothing_below()
    {
        var (paid, below) = (0, 0);
        Show.Scenes.Find<QuitAppButton>()!.OnClick += () => below++;
        var (buy, leave) = (new ButtonSettings("Buy", () => paid++), new ButtonSettings("Later"));
        factory.ShowTwoOptionsPopup(new TwoOptionsPopupSettings(leave, buy));
        visit.Wait(0.5);
        visit.Click("Buy");
        visit.Click("Buy");
        visit.Wait(0.05);
        visit.Click("Buy");
        visit.Click("Quit");
        Assert.Equal((1, 0), (paid, below));
        visit.Wait(0.3);
        visit.Click("Quit");
        Assert.Equal(1, below);
    }

    [Fact]
    public void Under_a_full_screen_window_nothing_is_drawn_until_it_goes()
    {
        var menu = Show.Scenes.Find<WindowOverdrawHandler>()!.Object.Get<Canvas>()!;
        var (low, screen, high) = (Open<Note>(), Open<Screen>(), Open<Note>());
        Assert.Equal([false, true, true, false], Drawn());
        windows.Hide(screen);
        Assert.Equal([true, true, true, true], Drawn());
        Assert.Equal([low, high], windows.GetAllWindows());

        bool[] Drawn() => [low.Canvas.Enabled, screen.Canvas.Enabled, high.Canvas.Enabled, menu.Enabled];
    }

    [Fact]
    public void A_window_that_waits_comes_in_its_time_unless_it_is_hidden_before()
    {
        var (first, second, never) = (factory.CreateWindow<Note>(), factory.CreateWindow<Note>(), factory.CreateWindow<Screen>());
        Show.Clock.Scale = 0;
        first.Show(0.6f);
        second.Show(0.3f);
        never.Show(0.3f);
        windows.Hide(never.Instance);
        visit.Wait(0.5);
        Assert.Equal([second.Instance], windows.GetAllWindows());
        visit.Wait(0.5);
        Assert.Equal([second.Instance, first.Instance], windows.GetAllWindows());
        windows.Hide<Note>();
        visit.Wait(0.2);
        Assert.True(first.Instance.IsDestroyed && second.Instance.IsDestroyed);
    }

    [Fact]
    public void A_touch_beside_the_top_window_closes_it_if_it_allows_that()
    {
        Open<Screen>();
        var question = Open<QuitGameWindow>();
        visit.Tap(new(5, 5));
        Assert.NotEqual(question, windows.GetTop());
        visit.Wait(0.3);
        visit.Tap(new(5, 5));
        Assert.IsType<Screen>(windows.GetTop());
    }

    [Fact]
    public void Whoever_has_no_mouse_can_answer_too()
    {
        Press(Key.Escape);
        Assert.Equal((typeof(QuitGameWindow), 1), (windows.GetTop()?.GetType(), Show.Clock.Scale));
        Press(Key.PadEast);
        Assert.Null(windows.GetTop());
        Press(Key.PadStart);
        Assert.IsType<QuitGameWindow>(windows.GetTop());
        visit.Wait(0.3);
        Press(Key.PadSouth);
        Assert.Equal((null, false), (windows.GetTop(), Show.Life.IsQuitting));
    }

    [Fact]
    public void Escape_obeys_the_input_lock_and_asks_above_popups()
    {
        Visit.Get<EventSystemModel>().LockInput(this);
        Press(Key.Escape);
        Assert.Null(windows.GetTop());

        Visit.Get<EventSystemModel>().UnlockInput(this);
        Visit.Get<UniversalPopupModel>().ShowUniversalPopup(new UniversalPopupSettings { ButtonText = "Ok", SortingOrder = 201 });
        Press(Key.Escape);
        visit.Wait(0.5);
        visit.Click("Leave");
        Assert.True(Show.Life.IsQuitting);
    }

    [Fact]
    public void The_overlay_stays_while_anybody_holds_it_but_never_for_ever()
    {
        Visit.Get<ShowAsyncLoaderSignal>().Dispatch(AsyncLoaderSource.StartGame);
        Visit.Get<ShowAsyncLoaderForSecSignal>().Dispatch(AsyncLoaderSource.ShopPurchase, 5);
        Visit.Get<HideAsyncLoaderSignal>().Dispatch(AsyncLoaderSource.StartGame);
        visit.Wait(4.5);
        Assert.IsType<AsyncLoaderWindow>(Assert.Single(windows.GetAllWindows()));
        visit.Wait(1);
        Assert.Null(windows.GetTop());
    }

    [Fact]
    public void An_old_hold_on_the_overlay_does_not_end_the_next_one()
    {
        var (show, hide) = (Visit.Get<ShowAsyncLoaderForSecSignal>(), Visit.Get<HideAsyncLoaderSignal>());
        show.Dispatch(AsyncLoaderSource.StartGame, 2);
        hide.Dispatch(AsyncLoaderSource.StartGame);
        visit.Wait(1.5);
        show.Dispatch(AsyncLoaderSource.StartGame, 2);
        visit.Wait(1);
        Assert.IsType<AsyncLoaderWindow>(windows.GetTop());
        visit.Wait(1.5);
        Assert.Null(windows.GetTop());
    }

    [Fact]
    public void Leaving_is_asked_about_and_closes_nothing_on_its_way()
    {
        visit.Click("Quit");
        visit.Wait(0.3);
        var question = Assert.IsType<UniversalPopupWindow>(windows.GetTop());
        visit.Click("Close");
        visit.Wait(0.3);
        Assert.False(Show.Life.IsQuitting);
        visit.Click("Quit");
        visit.Wait(0.3);
        visit.Click("Ok");
        visit.Wait(0.1);
        Assert.True(Show.Life.IsOver);
        Assert.NotSame(question, windows.GetTop());
        factory.CreateWindow<Note>().Show();
        Assert.IsNotType<Note>(windows.GetTop());
    }

    [Fact]
    public void A_reward_that_comes_by_itself_closes_the_menus_quit_question()
    {
        visit.Click("Quit");
        visit.Wait(0.3);
        var reward = Open<Screen>();
        Assert.Equal([reward], windows.GetAllWindows());
    }

    private void Press(Key key)
    {
        Show.Devices.Press(key);
        visit.Wait(0.1);
        Show.Devices.Release(key);
        visit.Wait(0.1);
    }

    private T Open<T>() where T : Window, new()
    {
        var made = factory.CreateWindow<T>();
        made.Show();
        visit.Wait(0.3);
        return made.Instance;
    }

    private sealed class Note : Window
    {
        protected internal override void Build(Rect window) { }
    }

    private sealed class Screen : Window
    {
        public Screen() => IsFullScreen = true;
        protected internal override void Build(Rect window) { }
    }
}
