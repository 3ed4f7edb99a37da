using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// The line that tells the host that his friend may still join. Its sign sends out rings, like a call. It takes the place of the
/// progress bar; any lower, it would hide the arch that it speaks of.
public sealed class WaitingLineView(CanvasGroup group, CanvasGroup progress, Label waiting, Label advice) : KelView
{
    private const string Line = "Waiting for a friend on port {0}. Step under the arch to go on without.";

    /// In canvas units. The line ends above the start banner, and between countdown and bounty.
    private const float Width = 660, Height = 88, Top = 14, SignSize = 64;

    /// In seconds.
    private const float FadeTime = 0.3f;

    /// Asked once a frame.
    public Func<bool>? IsWanted { get; set; }

    public bool IsShown => group.Alpha > 0;
    public string Text => $"{waiting.Text} {advice.Text}";

    public static WaitingLineView Create(Rect screen, CanvasGroup progress)
    {
        var place = screen.AddRect("Waiting").PinCenter(At.Top, 0, -Top - Height / 2, Width, Height);
        var pill = place.AddPanel("Pill", MatchTopBar.Pill).Rect;
        var sign = pill.AddRect("Sign").PinCenter(At.Left, Height / 2, 0, SignSize, SignSize);
        sign.Object.Add<CallRings>();
        sign.AddPanel("Disc", MatchTopBar.DiscLook(Palette.Blue)).Rect.AddPicture("Friend", Icons.Person).Rect.Fill(12, 12, 12, 12);
        var waiting = pill.AddLabel("Waiting", "", 30);
        waiting.Shrinks = true;
        waiting.Rect.Fill(Height, 42, 30, 8);
        var advice = pill.AddLabel("Advice", "", 24);
        advice.Color = Palette.Golden;
        advice.Shrinks = true;
        advice.Rect.Fill(Height, 10, 30, 48);
        return place.Object.Add(new WaitingLineView(place.Object.Add(new CanvasGroup { Alpha = 0 }), progress, waiting, advice));
    }

    public void SetPort(int port)
    {
        var sentences = string.Format(Line, port).Split(". ");
        waiting.Text = $"{sentences[0]}.";
        advice.Text = sentences[1];
    }

    protected override void OnUpdate()
    {
        var step = Show.Clock.UnscaledDelta / FadeTime;
        group.Alpha = Math.Clamp(group.Alpha + (IsWanted?.Invoke() == true ? step : -step), 0, 1);
        progress.Alpha = 1 - group.Alpha;
        Object.LocalScale = new Vector3(0.9f + 0.1f * group.Alpha);
    }

    private sealed class CallRings : Graphic
    {
        private const int Rings = 2;

        /// Seconds that a ring lives, and the canvas units by which it grows.
        private const float Life = 2.2f, Reach = 24;

        protected override void Draw(Brush brush, Area area)
        {
            for (var i = 0; i < Rings; i++)
            {
                var age = (float)((Show.Clock.Unscaled / Life + (double)i / Rings) % 1);
                brush.Frame(area.Grow(Reach * age), SignSize / 2 + Reach * age, 5, Palette.Blue.Light.WithAlpha(0.9f * (1 - age)));
            }
        }
    }
}

public sealed class WaitingLineMediator : KelMediator<WaitingLineView>
{
    [Inject] private readonly OpenRoomModel openRoomModel = null!;

    public override void OnRegister()
    {
        view.Object.Active = RoomHost.Current is not null;
        view.SetPort(RoomHost.Current?.Port ?? 0);
        view.IsWanted = () => openRoomModel.IsWaitingForFriend;
    }
}
