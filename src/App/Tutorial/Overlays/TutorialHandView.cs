using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

public enum TutorialHandMode { Click, Swipe }

/// <summary>The mitten that taps or swipes over a control, and follows it.</summary>
public sealed class TutorialHandView : KelView
{
    /// <summary>In canvas units: the hand's height, from the touched point to the hand's middle, and the length of a swipe.</summary>
    private const float Height = 160, Distance = 100, SwipeLength = 300;

    /// <summary>
    /// The distance from the touched point to the resting fingertip, and how far inside a large control a tap lands: what the control
    /// shows must stay in sight.
    /// </summary>
    private const float ToFinger = Distance - 0.42f * Height, TapInside = 22;

    /// <summary>From the middle of the hand sideways to its forefinger.</summary>
    private const float Finger = 14;
    private const float PressedScale = 0.85f, PressedDegrees = 5, PressSeconds = 0.3f, RestSeconds = 0.5f;

    private static readonly Still normalSprite = Mitten.Up, mirrorSprite = Mitten.Down;
    private static readonly PanelLook Dot = new(Color.White.WithAlpha(0.55f)) { Radius = 999, InnerEdge = 5 };

    private readonly Rect rect, hand;
    private readonly Picture image;
    private readonly Panel button;
    private readonly TapRing clickParticles;
    private Tween? sequence;
    private TutorialHandMode mode;
    private Vector2 offset;
    private bool prefersAbove;

    /// <summary>1 for a hand that comes from below and points up, -1 for one from above.</summary>
    private int way;

    private TutorialHandView(Rect rect, LessonSignsView signs)
    {
        this.rect = rect;
        Signs = signs;
        clickParticles = rect.AddRect("Ring").PinCenter(At.Center, 0, 0, 0, 0).Object.Add<TapRing>();
        hand = rect.AddRect("Hand").PinCenter(At.Center, 0, 0, Height, Height);
        button = hand.AddPanel("Button", Dot);
        image = hand.AddPicture("Mitten", normalSprite);
        WornSign = hand.AddKeySign("Sign", "");
        WornSign.Icon = KeyIcons.MouseLeft;
    }

    /// <summary>Null while the hand is hidden.</summary>
    public Rect? Target { get; private set; }

    /// <summary>The large keys that go with the hand in a match.</summary>
    public LessonSignsView Signs { get; }

    /// <summary>The sign of the mouse button, beside the hand.</summary>
    public KeySign WornSign { get; }

    public static TutorialHandView Create(Rect screen, LessonSignsView signs)
    {
        var rect = screen.AddRect("Pointer").PinCenter(At.LowerLeft, 0, 0, 0, 0);
        var view = rect.Object.Add(new TutorialHandView(rect, signs));
        view.Hide();
        return view;
    }

    /// <summary>Called again in every frame while the control moves, which does not restart the hand's motion.</summary>
    public void Show(Rect rectTransform, TutorialHandMode newMode, bool upsideDown, Vector2 newOffset)
    {
        if (rectTransform != Target || newMode != mode)
            way = 0;
        Target = rectTransform;
        mode = newMode;
        prefersAbove = upsideDown;
        offset = newOffset;
        Object.Active = true;
        Follow();
    }

    public void Hide()
    {
        sequence?.Kill();
        Target = null;
        Object.Active = false;
    }

    protected override void OnLateUpdate() => Follow();

    /// <summary>The hand changes sides where it would leave the window.</summary>
    private void Follow()
    {
        if (Target is not { IsDestroyed: false } target)
            return;
        var area = TutorialOverlays.AreaOf(target, rect);
        var middle = area.Center + offset;
        var toTap = mode == TutorialHandMode.Click ? MathF.Max(0, area.Height / 2 - ToFinger - TapInside) : 0;
        var room = toTap + Distance + Height / 2;
        var isAbove = prefersAbove ? middle.Y + room <= rect.RootCanvas!.Size.Y : middle.Y < room;
        if (way != (isAbove ? -1 : 1))
            Restart(isAbove ? -1 : 1);
        rect.AnchoredPosition = middle - new Vector2(0, way * toTap);
    }

    private void Restart(int newWay)
    {
        way = newWay;
        sequence?.Kill();
        hand.AnchoredPosition = new(0, -way * Distance);
        hand.Object.LocalScale = Vector3.One;
        hand.Object.LocalRotation = Quaternion.Identity;
        image.Icon = way > 0 ? normalSprite : mirrorSprite;
        image.Alpha = mode == TutorialHandMode.Click ? 1 : 0;
        button.Alpha = 0;
        button.Rect.PinCenter(At.Center, -Finger * way, way * Height * 0.46f, 84, 84);
        WornSign.Rect.PinCenter(At.Center, 84, -way * 22, 52, 52);
        clickParticles.Rect.AnchoredPosition = new(-Finger * way, -way * ToFinger);
        var steps = Stage.Show.Tweens.Sequence(Object).Unscaled().Loops(Tween.Endless)
            .Append(hand.Object.TweenScale(PressedScale, PressSeconds))
            .Join(hand.Object.TweenLocalTurn(Angles.Euler(0, 0, PressedDegrees), PressSeconds));
        sequence = (mode == TutorialHandMode.Click ? Click(steps) : Swipe(steps)).Interval(RestSeconds);
    }

    private Sequence Click(Sequence steps) => steps
        .Append(hand.Object.TweenScale(1, PressSeconds))
        .Join(hand.Object.TweenLocalTurn(Quaternion.Identity, PressSeconds))
        .Insert(0.2, Stage.Show.Tweens.After(0, Tap));

    private Sequence Swipe(Sequence steps) => steps
        .Join(image.TweenAlpha(1, PressSeconds))
        .Append(hand.TweenAnchored(hand.AnchoredPosition + new Vector2(0, way * SwipeLength), 0.5f).Ease(Eases.InOutSine))
        .Join(button.TweenAlpha(1, 0.1f))
        .Join(Stage.Show.Tweens.After(0, Signs.Press))
        .Append(image.TweenAlpha(0, 0.15f))
        .Join(button.TweenAlpha(0, 0.15f));

    private void Tap()
    {
        clickParticles.Play();
        Signs.Press();
    }

    /// <summary>The ring that spreads from the fingertip.</summary>
    private sealed class TapRing : Graphic
    {
        private const float Seconds = 0.55f, Radius = 84;

        private double playedAt = double.NegativeInfinity;

        public void Play() => playedAt = Stage.Show.Clock.Unscaled;

        protected override void Draw(Brush brush, Area area)
        {
            var share = (float)(Stage.Show.Clock.Unscaled - playedAt) / Seconds;
            if (share >= 1)
                return;
            var radius = Radius * (0.2f + 0.8f * Eases.OutCubic(share));
            brush.Frame(area.Grow(radius), radius, 3 + 11 * (1 - share), Color.White.WithAlpha(1 - share * share));
        }
    }
}
