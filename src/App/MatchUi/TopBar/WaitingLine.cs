using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// The line below the goal that tells the host that his friend may still join. Its sign sends out rings, like a call.
public sealed class WaitingLineView(CanvasGroup group, Label waiting, Label advice) : KelView
{
    private const string Line = "Waiting for a friend on port {0}. Step under the arch to go on without.";

    /// In canvas units. The line takes the place of the start banner when that has gone.
    private const float Width = 720, Height = 104, Top = 112, SignSize = 76;

    /// In seconds. The delay keeps the line from flashing up between the loading overlay and the banner.
    private const float FadeTime = 0.25f, Delay = 0.6f;

    private float wantedFor;

    /// Asked once a frame.
    public Func<bool>? IsWanted { get; set; }

    public bool IsShown => group.Alpha > 0;
    public string Text => $"{waiting.Text} {advice.Text}";

    public static WaitingLineView Create(Rect screen)
    {
        var place = screen.AddRect("Waiting").PinCenter(At.Top, 0, -Top - Height / 2, Width, Height);
        var pill = place.AddPanel("Pill", MatchTopBar.Pill).Rect;
        var sign = pill.AddRect("Sign").PinCenter(At.Left, Height / 2, 0, SignSize, SignSize);
        sign.Object.Add<CallRings>();
        sign.AddPanel("Disc", MatchTopBar.DiscLook(Palette.Blue)).Rect.AddPicture("Friend", Icons.Person).Rect.Fill(14, 14, 14, 14);
        var waiting = pill.AddLabel("Waiting", "", 34);
        waiting.Shrinks = true;
        waiting.Rect.Fill(Height, 48, 40, 12);
        var advice = pill.AddLabel("Advice", "", 26);
        advice.Color = Palette.Golden;
        advice.Shrinks = true;
        advice.Rect.Fill(Height, 12, 40, 58);
        return place.Object.Add(new WaitingLineView(place.Object.Add(new CanvasGroup { Alpha = 0 }), waiting, advice));
    }

    public void SetPort(int port)
    {
        var sentences = string.Format(Line, port).Split(". ");
        waiting.Text = $"{sentences[0]}.";
        advice.Text = sentences[1];
    }

    protected override void OnUpdate()
    {
        wantedFor = IsWanted?.Invoke() == true ? wantedFor + Show.Clock.UnscaledDelta : 0;
        var step = Show.Clock.UnscaledDelta / FadeTime;
        group.Alpha = Math.Clamp(group.Alpha + (wantedFor > Delay ? step : -step), 0, 1);
        Object.LocalScale = new Vector3(0.9f + 0.1f * group.Alpha);
    }

    private sealed class CallRings : Graphic
    {
        private const int Rings = 2;

        /// Seconds that a ring lives, and the canvas units by which it grows.
        private const float Life = 2.2f, Reach = 30;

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
    [Inject] private readonly WindowModel windowModel = null!;

    public override void OnRegister()
    {
        view.Object.Active = RoomHost.Current is not null;
        view.SetPort(RoomHost.Current?.Port ?? 0);
        view.IsWanted = () => openRoomModel.IsWaitingForFriend && windowModel.GetAllWindows().Count == 0;
    }
}
