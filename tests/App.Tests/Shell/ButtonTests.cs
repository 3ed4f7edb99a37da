using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

public sealed class ButtonTests : IDisposable
{
    private readonly Visit visit = new();
    private readonly Rect canvas;
    private readonly List<string> story = [];

    public ButtonTests()
    {
        visit.Wait(2);
        canvas = Canvas.Create("Buttons", sortingOrder: 10).Rect;
        Visit.Get<KelButtonClickedSignal>().AddListener(name => story.Add($"{name} announced"));
    }

    private static LocalHaptics Haptics => (LocalHaptics)Visit.Get<IHaptics>();

    public void Dispose() => visit.Dispose();

    /// <summary>Button state, hold enabled, seconds pressed, pixels moved, and the expected events.</summary>
    [Theory]
    [InlineData(ButtonState.Unset, false, 0.05, 0, "click, Go announced")]
    [InlineData(ButtonState.Highlighted, false, 3, 0, "click, Go announced")]
    [InlineData(ButtonState.Locked, false, 0.05, 0, "")]
    [InlineData(ButtonState.Inactive, false, 0.05, 0, "")]
    [InlineData(ButtonState.Normal, true, 0.15, 0, "click, Go announced")]
    [InlineData(ButtonState.Normal, true, 0.3, 0, "hold, Go announced")]
    [InlineData(ButtonState.Locked, true, 0.3, 0, "")]
    [InlineData(ButtonState.Normal, true, 0.3, 30, "")]
    [InlineData(ButtonState.Normal, false, 0.3, 30, "")]
    [InlineData(ButtonState.Normal, false, 0.3, 400, "")]
    public void A_press_is_a_click_a_hold_or_nothing(ButtonState state, bool holds, double seconds, float moved, string expected)
    {
        var button = canvas.AddButton(new KelButton { Hold = holds, AllowClickAfterDrag = false }, "Go", "Go", Palette.Green);
        button.Rect.PinCenter(At.Center, 0, 0, 300, 90);
        (button.State, var pulses) = (state, Haptics.Pulses);
        button.OnClick += () => story.Add("click");
        button.OnHold += () => story.Add("hold");

        var (touch, at) = (Show.Pointers.NewTouch(), button.Rect.ScreenArea.Center);
        Show.Pointers.Down(touch, at);
        Show.Pointers.Move(touch, at + new Vector2(moved, 0));
        visit.Wait(seconds);
        Show.Pointers.Up(touch, at + new Vector2(moved, 0));
        Assert.Equal(expected, string.Join(", ", story));
        Assert.Equal(button.Interactable ? 1 : 0, Haptics.Pulses - pulses);
    }

    [Fact]
    public void A_held_button_is_down_only_while_letting_go_would_click_it()
    {
        var button = canvas.AddButton<KelButton>("Go", "Go", Palette.Green);
        button.Rect.PinCenter(At.Center, 0, 0, 300, 90);
        visit.Wait(0.1);
        var (touch, at) = (Show.Pointers.NewTouch(), button.Rect.ScreenArea.Center);
        Show.Pointers.Down(touch, at);
        foreach (var aside in (int[])[0, 400, 20])
        {
            Show.Pointers.Move(touch, at + new Vector2(aside, 0));
            Assert.Equal((aside, aside < 100), (aside, button.Object.Get<Plate>()!.IsPressed));
        }
        Show.Pointers.Up(touch, at);
        Assert.False(button.Object.Get<Plate>()!.IsPressed);
    }

    [Fact]
    public void A_state_is_told_once_and_inactive_ones_look_alive()
    {
        var button = canvas.AddButton<KelButton>("Go", "Go", Palette.Green);
        button.StateChanged += state => story.Add($"{state}");
        button.OnCallToAction += calls => story.Add($"calls {calls}");
        button.OnInteractable += alive => story.Add($"alive {alive}");
        button.State = ButtonState.Highlighted;
        button.State = ButtonState.Highlighted;
        button.State = ButtonState.Inactive;
        Assert.Equal(["Highlighted", "calls True", "alive True", "Inactive", "calls False", "alive True"], story);
    }
}
