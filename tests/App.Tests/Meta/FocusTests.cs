using System.Numerics;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Meta;

public sealed class FocusTests : IDisposable
{
    private readonly MenuVisit menu = new(hands: Hands.Keyboard);
    private readonly Shelf shelf;

    public FocusTests() => shelf = menu.Open<Shelf>();

    public void Dispose() => menu.Dispose();

    [Theory]
    [InlineData(Hands.Mouse)]
    [InlineData(Hands.Keyboard)]
    [InlineData(Hands.Gamepad)]
    public void Every_device_reaches_a_card_that_is_scrolled_out_holds_one_and_goes_back(Hands hands)
    {
        menu.Hands = hands;

        menu.Press("Card29");
        menu.Press(menu.Button("Card2"), seconds: 0.6);
        menu.Back();

        Assert.Equal(["Card29", "hold Card2"], shelf.Pressed);
        Assert.Null(menu.Top);
    }

    [Fact]
    public void A_kept_direction_repeats_and_stops_at_the_edge()
    {
        menu.Tap(Key.D, seconds: 0.3);
        Assert.Equal("Card1", menu.Focused);

        Show.Devices.LeftStick = Vector2.UnitX;
        menu.Wait(1.5);
        Assert.Equal("Card4", menu.Focused);
    }

    [Fact]
    public void A_dialog_confines_the_keys_and_the_screen_remembers_its_focus()
    {
        menu.Tap(Key.Right);
        menu.Open<QuitGameWindow>();
        foreach (var key in (Key[])[Key.Up, Key.Right, Key.Down, Key.E])
            menu.Tap(key);
        Assert.Equal("Stay", menu.Focused);

        menu.Back();

        Assert.Equal("Card1", menu.Focused);
        Assert.Empty(shelf.Pressed);
    }

    [Fact]
    public void The_nearest_control_without_a_price_takes_over_from_one_that_goes()
    {
        menu.Press("Card4");
        menu.Button("Card3").HasPrice = menu.Button("Card9").HasPrice = true;
        menu.Button("Card4").Object.Destroy();
        menu.Wait(0.1);

        Assert.Equal("Card8", menu.Focused);
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.PadSouth)]
    public void Over_a_match_a_press_where_nothing_is_marked_only_marks_the_middle(Key key)
    {
        StartMatch();
        var open = Visit.Get<WindowFactory>().CreateWindow<Shelf>();
        open.Show();
        open.Instance.EnterButton = null;
        menu.Wait(0.6);

        menu.Tap(key);
        Assert.Equal(("Card2", 0), (Visit.Get<FocusModel>().Focused?.Object.Name, open.Instance.Pressed.Count));
        menu.Tap(key);
        Assert.Equal(["Card2"], open.Instance.Pressed);
    }

    [Fact]
    public void In_the_menu_a_press_where_nothing_is_marked_does_nothing_and_an_arrow_still_leads_to_the_middle()
    {
        shelf.EnterButton = null;
        menu.Wait(0.1);

        menu.Tap(Key.Enter);
        menu.Tap(Key.Enter);
        Assert.Equal((null, 0), (menu.Focused, shelf.Pressed.Count));
        menu.Tap(Key.Down);
        Assert.Equal("Card7", menu.Focused);
    }

    [Fact]
    public void Back_closes_the_tooltip_then_the_panel_then_the_screen_and_then_asks()
    {
        shelf.Panel.Active = true;
        menu.Get<ShowTooltipSignal>().Dispatch("A hint", new Area(new(500), new(600)));
        menu.Wait(0.4);

        menu.Back();
        Assert.Equal((false, true), (menu.All<TooltipView>().Any(), shelf.Panel.Active));
        menu.Back();
        Assert.Equal((false, shelf), (shelf.Panel.Active, menu.Top));
        menu.Back();
        Assert.Null(menu.Top);
        menu.Back();
        Assert.IsType<QuitGameWindow>(menu.Top);
    }

    [Fact]
    public void A_direction_closes_a_hint_without_buttons_and_goes_on_to_the_next_card()
    {
        menu.Get<ShowTooltipSignal>().Dispatch("A hint", menu.Button("Card1").Rect.ScreenArea);
        menu.Wait(0.4);

        menu.Tap(Key.Right);
        menu.Wait(0.2);

        Assert.Empty(menu.All<TooltipView>());
        Assert.Equal("Card1", menu.Focused);
    }

    [Fact]
    public void Tabs_turn_without_wrapping_and_no_key_passes_an_input_lock()
    {
        foreach (var key in (Key[])[Key.Q, Key.PadShoulderRight, Key.E])
            menu.Tap(key);
        menu.Get<EventSystemModel>().LockInput(this);
        foreach (var key in (Key[])[Key.Q, Key.Down, Key.Enter, Key.Escape])
            menu.Tap(key);

        Assert.Equal(["Tab1"], shelf.Pressed);
        Assert.Equal(("Tab1", shelf), (menu.Focused, menu.Top));
    }

    [Fact]
    public void Enter_only_shows_a_focus_that_the_mouse_has_left_behind()
    {
        Show.Devices.MousePosition = menu.Button("Card3").Rect.ScreenArea.Center;
        menu.Wait(0.1);
        Show.Devices.MousePosition = new(5, 5);
        menu.Wait(0.1);

        menu.Tap(Key.Enter);
        Assert.Empty(shelf.Pressed);
        menu.Tap(Key.Enter);
        Assert.Equal(["Card3"], shelf.Pressed);
    }

    [Fact]
    public void A_window_that_is_resized_above_a_resting_mouse_keeps_its_ring()
    {
        menu.Tap(Key.Right);

        Show.Current.Screen = new MatchUi.Blank(1920, 900);
        Show.Devices.MousePosition -= new Vector2(0, 180);
        menu.Wait(0.1);

        Assert.Equal((true, "Card1"), (menu.Get<FocusModel>().IsSteered, menu.Focused));
    }

    [Fact]
    public void A_locked_card_takes_the_focus_but_fires_no_hold()
    {
        menu.Button("Card1").State = ButtonState.Locked;

        menu.Press(menu.Button("Card1"), seconds: 0.6);

        Assert.Equal("Card1", menu.Focused);
        Assert.Empty(shelf.Pressed);
    }

    [Fact]
    public void A_window_over_a_match_ignores_the_keys_of_its_first_half_second()
    {
        StartMatch();

        menu.Tap(Key.Escape);
        menu.Tap(Key.Space);
        Assert.IsType<QuitGameWindow>(Visit.TopWindow);

        menu.Wait(0.4);
        menu.Tap(Key.Space);
        Assert.Null(Visit.TopWindow);
    }

    [Fact]
    public void No_mark_lies_on_the_loading_picture()
    {
        menu.Back();
        menu.Press("Play");
        Assert.Contains(Signs(), static sign => sign.Enabled);
        Show.Devices.Press(Key.Enter);
        menu.Wait(0.05);
        Show.Devices.Release(Key.Enter);

        menu.Visit.Wait(() => Visit.TopWindow is AsyncLoaderWindow);

        Assert.DoesNotContain(Signs(), static sign => sign.Enabled);
    }

    [Fact]
    public void Marks_come_back_when_the_loading_picture_has_faded()
    {
        menu.Tap(Key.Right);
        Visit.Get<ShowAsyncLoaderSignal>().Dispatch(AsyncLoaderSource.ExitGame);
        menu.Wait(0.5);
        Visit.Get<HideAsyncLoaderSignal>().Dispatch(AsyncLoaderSource.ExitGame);
        menu.Wait(0.15);
        Assert.DoesNotContain(Signs(), static sign => sign.Enabled);

        menu.Wait(0.3);
        Assert.Contains(Signs(), static sign => sign.Enabled);
    }

    private static IEnumerable<KeySign> Signs() => Show.Scenes.Find<FocusView>()!.Object.GetBelow<KeySign>();

    /// <summary>Returns when the match's first window has closed.</summary>
    private void StartMatch()
    {
        menu.Back();
        Visit.Play();
        menu.Visit.Wait(() => Visit.TopWindow is GameStartWindow);
        menu.Visit.Wait(() => Visit.TopWindow is null);
    }

    /// <summary>Two tabs, thirty cards in five columns, and a panel that is closed at first.</summary>
    private sealed class Shelf : MenuScreen
    {
        public List<string> Pressed { get; } = [];
        public SceneObject Panel { get; private set; } = null!;

        protected override string Title => "Shelf";

        protected override void BuildScreen(Rect page)
        {
            for (var i = 0; i < 2; i++)
                AddTab(page, i);
            var list = page.AddRect("List").Pin(At.LowerRight, -48, 48, 1824, 700).AddScrollView("Cards");
            list.Content.Object.Add(new Grid { Columns = 5, CellSize = new(340, 300), Spacing = new(24) });
            for (var i = 0; i < 30; i++)
            {
                var card = list.Content.AddRect($"Card{i}").MakeButton(new KelButton { Hold = true, HoldThreshold = KelButton.CardHold });
                card.OnClick += () => Pressed.Add(card.Object.Name);
                card.OnHold += () => Pressed.Add($"hold {card.Object.Name}");
                EnterButton ??= card;
            }
            var panel = page.AddPanel("Panel", Palette.Window, catchesTouches: true).Rect.Fill(1000, 48, 48, 200);
            var cross = panel.AddCross<KelButton>();
            Panel = panel.Object;
            Panel.Active = false;
            Panel.Add(new FocusScope { First = cross, Back = cross });
            cross.OnClick += () => Panel.Active = false;
        }

        private void AddTab(Rect page, int index)
        {
            var tab = page.AddTab<KelButton>(Focus, $"Tab{index}", "Tab");
            tab.Rect.Pin(At.UpperLeft, 100 + 300 * index, -200, 260, 80);
            tab.Object.Get<TabLook>()!.IsOpen = index == 0;
            tab.OnClick += () =>
            {
                Pressed.Add(tab.Object.Name);
                Focus.Tabs.ForEach(other => other.Object.Get<TabLook>()!.IsOpen = other == tab);
            };
        }
    }
}
