/*
 * Shows the tutorial's overlays and key signs without running the tutorial, by creating the views
 * directly on a canvas above a plain meadow. Meadow prepares the stage and returns the canvas's
 * rectangle, on which the public methods build their page. BuildPadKeys reuses BuildKeys and
 * differs only in the device that was pressed last.
 */
using System.Numerics;
using Cairnfall.App.Tutorial;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>The tutorial's overlays: the opening card with tip, hand and fade, and the keys of every lesson.</summary>
internal static class LessonsPage
{
    public static void BuildOverlays()
    {
        var screen = Meadow();
        // This button is the target of both the fade and the first hand, while the other button
        // has only a hand.
        var framed = screen.AddButton("Framed", "Heroes", Palette.Orange).Rect.PinCenter(At.Center, -420, -40, 320, 104);
        var tapped = screen.AddButton("Tapped", "Collect", Palette.Green).Rect.PinCenter(At.Center, 60, 80, 320, 104);
        TutorialFadeView.Create(screen).Show(framed);
        TutorialTipView.Create(screen).Show("You found something to wear. Have a look.", button: true);
        var opening = TutorialPhoneView.Create(screen);
        opening.Words.Text = "The cairns have fallen. Let's go!";
        opening.RefreshPhone(true);
        var signs = LessonSignsView.Create(screen);
        TutorialHandView.Create(screen, signs).Show(framed, TutorialHandMode.Click, upsideDown: true, default);
        TutorialHandView.Create(screen, signs).Show(tapped, TutorialHandMode.Click, upsideDown: false, default);
        var refusal = TutorialInfoText.Create(screen);
        // The sequence calls ShowText, waits two seconds and starts over without end, so the
        // refusal keeps coming back while the page is open.
        Show.Tweens.Sequence().Call(() => refusal.ShowText("Aim first, then shoot.")).Interval(2).Loops(Tween.Endless);
    }

    /// <summary>A gamepad's stick or button turns the signs to those of the gamepad.</summary>
    public static void BuildKeys()
    {
        var screen = Meadow();
        (LessonKeys Keys, float X, float Y)[] places =
        [
            (LessonKeys.Walk, -440, 760), (LessonKeys.Dash, 460, 760), (LessonKeys.Attack, -440, 440), (LessonKeys.Skill, 460, 440),
            (LessonKeys.Aim, 0, 40),
        ];
        // Each place is a rectangle of zero size, a mere point near the bottom edge to which the
        // signs are attached.
        foreach (var (keys, x, y) in places)
            LessonSignsView.Create(screen.AddRect("Place").Pin(At.Bottom, x, y, 0, 0)).Show(keys);
    }

    public static void BuildPadKeys()
    {
        BuildKeys();
        // Comes after the signs are built, so they are already there when the input changes to the
        // gamepad.
        Show.Devices.Press(Key.PadStickLeft);
    }

    private static Rect Meadow()
    {
        Studio.MatchCamera(new Vector3(0, 0.5f, 0.6f));
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat(".......,,,.......", 12)));
        return Canvas.Create("Overlays").Rect;
    }
}
