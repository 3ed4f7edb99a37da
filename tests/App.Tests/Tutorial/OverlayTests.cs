/*
 * Tests the tutorial's fade, hand, tip and device check without a lesson around them. The
 * constructor starts a new player's game, stops the first tutorial's list, freezes the clock and
 * adds one touchable control on a canvas of its own. Tests then dispatch the signals that
 * checkpoints would send, wait for the overlays to settle and compare screen positions, touched
 * objects or quality settings. The waits go on although the clock's scale is 0, so the overlays
 * must not depend on that clock.
 */
using System.Numerics;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.MatchUi;
using Cairnfall.App.Tests.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Tutorial;

/// <summary>The overlays and the device check, driven by their signals while the match stands still.</summary>
public sealed class OverlayTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so each case gets its own visit and empty
    /// disk.
    /// </summary>
    private readonly Visit visit = Visit.OfNewPlayer(new MemoryDisk());
    private readonly Rect control;

    public OverlayTests()
    {
        // Waiting for the phone makes sure that the list is running before it is stopped; a list
        // started later would send its own signals into the tests.
        visit.Wait(static () => Show.Scenes.Find<TutorialPhoneView>() is { IsShown: true });
        Visit.Get<StopCheckpointsExecutionSignal>().Dispatch();
        Show.Clock.Scale = 0;
        // Gives the overlays of the stopped list time to leave the screen.
        visit.Wait(1);
        // The TouchArea makes the control findable by touch, and its object's name is what Touched
        // returns.
        control = Canvas.Create("Menu", sortingOrder: 100).Rect.AddRect("Control").Object.Add<TouchArea>().Rect;
    }

    public void Dispose() => visit.Dispose();

    [Fact]
    public void The_fade_lets_touches_reach_only_the_framed_control_also_when_it_moves()
    {
        control.Pin(At.LowerLeft, 0, 0, 200, 100);
        Pupil.Get<ShowTutorialFadeSignal>().Dispatch(control);
        Pupil.Get<TutorialHandClickShowSignal>().Dispatch(control);
        // Hand and tip are shown as well, so the test also covers that they do not catch touches
        // meant for the control.
        Pupil.Get<TutorialShowTipSignal>().Dispatch("Here.", isButton: true);
        foreach (var corner in (Vector2[])[new(0, 0), new(860, 960)])
        {
            // No signal is sent after the move; the hole has to follow the control on its own.
            control.AnchoredPosition = corner;
            visit.Wait(0.6);
            // The control measures 200 by 100, so these points lie at its middle and 2 units
            // inside two opposite corners.
            Assert.All((Vector2[])[new(2, 2), new(100, 50), new(198, 98)], at => Assert.Equal("Control", Touched(corner + at)));
            // The first two points lie 3 units beyond the right and upper edges, so the hole may
            // hardly be larger than the control.
            Vector2[] outside = [corner + new Vector2(203, 50), corner + new Vector2(100, 103), new(1900, 1070), new(5, 500), new(900, 5)];
            Assert.All(outside, at => Assert.Equal("Blocker", Touched(at)));
        }
        Pupil.Get<HideTutorialFadeSignal>().Dispatch();
        visit.Wait(0.4);
        Assert.Null(Touched(new(900, 500)));
    }

    /// <summary>
    /// The height is that of the control's centre, and side tells where the hand ends up: 1 above,
    /// -1 below. At 1020 a hand from above would be centred at 1120, outside the window, so it goes
    /// to 920 and the tip to the bottom. At 100 a hand from below would be centred at 0, so it goes
    /// to 200.
    /// </summary>
    [Theory]
    [InlineData(540, true, 1, TipPlace.Top)]
    [InlineData(540, false, -1, TipPlace.Top)]
    [InlineData(1020, true, -1, TipPlace.Bottom)]
    [InlineData(100, false, 1, TipPlace.Top)]
    public void Hand_and_tip_stay_in_the_window_and_clear_of_the_control(float height, bool fromAbove, int side, TipPlace place)
    {
        control.PinCenter(At.Bottom, 0, height, 200, 100);
        Pupil.Get<TutorialShowTipSignal>().Dispatch("Here.", isButton: false);
        Pupil.Get<ShowTutorialFadeSignal>().Dispatch(control);
        Pupil.Get<TutorialHandClickShowSignal>().Dispatch(control, fromAbove);
        visit.Wait(0.6);
        var hand = Show.Scenes.Find<TutorialHandView>()!.Object.GetFirstBelow<Picture>()!.Rect.ScreenArea.Center;
        Assert.Equal(0, Vector2.Distance(new(960, height + 100 * side), hand), 0.5f);
        Assert.Equal(place, Show.Scenes.Find<TutorialTipView>()!.Place);
    }

    [Fact]
    public void A_tip_that_follows_a_hidden_one_at_once_stays()
    {
        Pupil.Get<TutorialShowTipSignal>().Dispatch("One.", isButton: false);
        visit.Wait(1);
        Pupil.Get<TutorialHideTipSignal>().Dispatch();
        // Much shorter than the hiding takes, so the second tip arrives while the first is still
        // leaving. The end of that hiding must not remove it.
        visit.Wait(0.05);
        Pupil.Get<TutorialShowTipSignal>().Dispatch("Two.", isButton: false);
        visit.Wait(1);
        var tip = Show.Scenes.Find<TutorialTipView>()!;
        Assert.Equal(("Two.", 1), (tip.Text, tip.Object.Get<CanvasGroup>()!.Alpha));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_bubble_lies_beside_the_face_and_inside_the_tip_on_either_side(bool mirror)
    {
        var tip = TutorialTipView.Create(Canvas.Create("Tips").Rect, mirror);
        tip.Show("Here.", button: false);
        visit.Wait(1);
        var (whole, face, bubble) = (AreaOf("Tip"), AreaOf("Tutor"), AreaOf("Bubble"));
        // Mirroring swaps the two parts, so naming them by side lets the same three checks serve
        // both cases.
        var (left, right) = mirror ? (bubble, face) : (face, bubble);
        Assert.Equal(whole.Min.X, left.Min.X, 0.5f);
        Assert.Equal(whole.Max.X, right.Max.X, 0.5f);
        Assert.True(left.Max.X < right.Min.X);

        Area AreaOf(string name) => tip.Object.GetBelow<Rect>().First(part => part.Object.Name == name).ScreenArea;
    }

    [Fact]
    public void A_timed_measurement_stops_by_itself_and_its_last_frame_is_no_sample()
    {
        var stops = 0;
        Pupil.Get<StopCountingAverageFrameTimeSignal>().AddListener(() => stops++);
        Pupil.Get<StartCountingAverageFrameTimeSignal>().DispatchWithTimerStop(0.48f);
        visit.Wait(2);
        // Nine samples fit frames of 0.05 seconds: the tenth ends at 0.5, past the limit of 0.48,
        // and is not counted. One stop in 2 seconds shows that the timer does not fire again.
        Assert.Equal((1, 9), (stops, Pupil.Get<DeviceCheckerModel>().Count));
    }

    /// <summary>
    /// The rates are averaged, not the frame times: 20 and 100 give 60 and change nothing, whereas
    /// their mean frame time of 0.03 seconds would mean about 33. No samples, or a frame time of 0,
    /// leave the settings alone too. At 57 only the quality drops, at 40 the limit as well.
    /// </summary>
    [Theory]
    [InlineData(new float[0], GraphicsQuality.Medium, FPSLimit._60)]
    [InlineData(new[] { float.PositiveInfinity }, GraphicsQuality.Medium, FPSLimit._60)]
    [InlineData(new[] { 20f, 100 }, GraphicsQuality.Medium, FPSLimit._60)]
    [InlineData(new[] { 57f }, GraphicsQuality.Low, FPSLimit._60)]
    [InlineData(new[] { 40f }, GraphicsQuality.Low, FPSLimit._30)]
    public void The_mean_frame_rate_decides_the_settings(float[] rates, GraphicsQuality quality, FPSLimit limit)
    {
        var settings = Visit.Get<QualitySettingsModel>();
        settings.SetGraphicsQuality(GraphicsQuality.Medium);
        settings.SetAndUpdateFPSLimit(FPSLimit._60);
        Array.ForEach(rates, rate => Pupil.Get<DeviceCheckerModel>().AddFrameTime(1 / rate));
        Pupil.Get<StopCountingAverageFrameTimeSignal>().Dispatch();
        Assert.Equal((quality, limit), (settings.GraphicsQuality, settings.FPSLimit));
    }

    /// <summary>
    /// The drawn rate is judged against the lower of the limit and the display's rate. Drawing 50
    /// is full speed on a display of 50 but too slow on one of 144, where 60 is expected. A refresh
    /// rate of 0 does not count as a slow display, so 60 is expected there too.
    /// </summary>
    [Theory]
    [InlineData(FPSLimit._60, 50, 50, GraphicsQuality.Medium, FPSLimit._60)]
    [InlineData(FPSLimit._60, 50, 46, GraphicsQuality.Low, FPSLimit._30)]
    [InlineData(FPSLimit._60, 144, 50, GraphicsQuality.Low, FPSLimit._30)]
    [InlineData(FPSLimit._60, 0, 50, GraphicsQuality.Low, FPSLimit._30)]
    [InlineData(FPSLimit._30, 24, 24, GraphicsQuality.Medium, FPSLimit._30)]
    public void A_slow_display_does_not_make_a_slow_machine(
        FPSLimit limit, int shown, float drawn, GraphicsQuality quality, FPSLimit limitAfter)
    {
        Show.Current.Screen = new Blank(1280, 720) { RefreshRate = shown };
        var settings = Visit.Get<QualitySettingsModel>();
        settings.SetGraphicsQuality(GraphicsQuality.Medium);
        settings.SetAndUpdateFPSLimit(limit);
        Pupil.Get<DeviceCheckerModel>().AddFrameTime(1 / drawn);
        Pupil.Get<StopCountingAverageFrameTimeSignal>().Dispatch();
        Assert.Equal((quality, limitAfter), (settings.GraphicsQuality, settings.FPSLimit));
    }

    /// <summary>
    /// Name of the object that a touch at this screen point would reach, or null if there is none.
    /// </summary>
    private static string? Touched(Vector2 at) => Show.Canvases.FindAt(at)?.Object.Name;
}
