/*
 * Plays short scripts of touches on a bare joystick and compares the callbacks it makes, in order,
 * with an expected story. The constructor builds the stick with its cancel area and lets every
 * callback append a word to the story. Do turns one word of a script into one action, and only the
 * dot lets time pass. After each script the stick must be back at rest.
 */
using System.Numerics;
using Cairnfall.App.MatchUi;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

public sealed class JoystickTests : IDisposable
{
    /// <summary>
    /// Field initializers run from top to bottom, so the show exists before the canvas is created.
    /// </summary>
    private readonly Show show = new();
    private readonly List<string> story = [];
    private readonly Canvas canvas = Canvas.Create("Canvas");
    private readonly Touch finger;
    private readonly Stick stick;

    public JoystickTests()
    {
        var look = canvas.Rect.AddJoystick("Stick");
        look.Rect.PinCenter(At.Center, 0, 0, 300, 300);
        var cancel = canvas.Rect.AddPanel("Cancel", Palette.Window);
        cancel.Rect.PinCenter(At.Center, 500, 0, 100, 100);
        stick = look.Object.Add(new Stick(new JoystickParts(look.Rect, look.Base, look.Knob.Rect)
            { Cancel = new() { CancelRect = cancel.Rect, ImagesToColor = [look.Knob, cancel] } }));
        stick.Gestures.OnJoystickClick = () => story.Add("tap");
        stick.Gestures.OnJoystickHold = () => story.Add("hold");
        // The format keeps one decimal at most, so a full drag reads 1 and a released hold reads
        // 0.
        stick.Gestures.OnJoystickDrag = (way, cancelled) => story.Add($"drag {way.X:0.#}{(cancelled ? " cancelled" : "")}");
        stick.Gestures.OnJoystickRelease = (way, cancelled) => story.Add($"release {way.X:0.#}{(cancelled ? " cancelled" : "")}");
        stick.OnJoystickUp += (_, _) => story.Add("up");
        finger = Show.Pointers.NewTouch();
        Frame();
    }

    public void Dispose() => show.Dispose();

    /// <summary>Steps: a number moves the finger that many radii to the right of the middle, a dot waits a twentieth of a second.</summary>
    [Theory]
    [InlineData("down . lift", "up, tap")]
    [InlineData("down 0.1 . lift", "up, tap")]
    [InlineData("down . . . lift", "hold, up, release 0")]
    [InlineData("down 0.1 . . . . lift", "hold, up, release 0")]
    [InlineData("down 0.5 3 0.1 lift", "drag 0.5, drag 1, drag 0.1, up, release 0.1")]
    [InlineData("down . . . 0.5 lift", "hold, drag 0.5, up, release 0.5")]
    [InlineData("down 0.5 cancel lift", "drag 0.5, drag 1 cancelled, up, release 1 cancelled")]
    [InlineData("down 0.5 cancel 0.5 lift", "drag 0.5, drag 1 cancelled, drag 0.5, up, release 0.5")]
    [InlineData("down 0.5 break 1 lift", "drag 0.5, release 0.5 cancelled")]
    [InlineData("down blur lift", "up")]
    [InlineData("down 0.5 blur lift", "drag 0.5, up, release 0.5 cancelled")]
    [InlineData("down 0.5 hide lift", "drag 0.5, up, release 0.5 cancelled")]
    [InlineData("noclick down 0.5 lift", "")]
    [InlineData("nodrag down 0.5 . . . lift", "hold, up, release 0")]
    public void A_touch_means_a_tap_a_hold_or_a_drag(string steps, string expected)
    {
        // The scripts mark the limits: 0.05 seconds is still a tap and 0.15 a hold, and a move of
        // 0.1 radii does not start a drag, though a drag under way follows it. A move of 3 radii
        // is cut to 1.
        foreach (var step in steps.Split(' '))
            Do(step);
        Assert.Equal(expected, string.Join(", ", story));
        // Holds for each script, also those that end by break, blur or hide: nothing stays
        // pressed, moved, coloured or visible for the next touch.
        Assert.Equal((false, Vector2.Zero, Vector2.Zero), (stick.IsPressed, stick.Direction, stick.HandleRect.AnchoredPosition));
        Assert.False(stick.CancelBehaviour.CancelRect!.Object.Active);
        Assert.Equal(Color.White, stick.HandleRect.Object.Get<Panel>()!.Color);
    }

    private void Do(string step)
    {
        var middle = stick.Place.ScreenArea.Center;
        // Each arm only yields an action, so nothing happens before the call below. A word that no
        // arm names is read as a number: 0.5 puts the finger half a radius to the right of the
        // middle, and a mistyped word throws.
        Action act = step switch
        {
            "." => Frame,
            "down" => () => Show.Pointers.Down(finger, middle),
            "lift" => () => Show.Pointers.Up(finger, finger.Position),
            "cancel" => () => Show.Pointers.Move(finger, stick.CancelBehaviour.CancelRect!.ScreenArea.Center),
            "break" => stick.BreakJoystickHolding,
            "blur" => Show.Pointers.EndAll,
            "hide" => () => stick.Object.Active = false,
            "noclick" => () => stick.SetBlockedClick(true),
            "nodrag" => () => stick.SetBlockedDrag(true),
            _ => () => Show.Pointers.Move(finger, middle + new Vector2(float.Parse(step) * stick.RadiusOnScreen.X, 0)),
        };
        act();
    }

    private void Frame() => show.Frame(0.05);

    private sealed class Stick(JoystickParts parts) : JexJoystick(parts);
}
