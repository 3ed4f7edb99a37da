using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>
/// What a stand-in shows the player: on a layer of its own above everything, also in a pause. It is no Window, because the screens below
/// would react to the closing of one. While it is there, keys and gamepad reach only its buttons.
/// </summary>
internal sealed class StandInPicture : Behaviour, IKeyCaptor
{
    private const int SortingOrder = 1000;
    private const float FadeSeconds = 0.15f;

    /// <summary>Disabled, so it offers no buttons to the focus. It only refuses the second half of a double click on a product.</summary>
    private readonly FocusScope wait = new() { Enabled = false };

    /// <summary>Enter, space and the lower face button press it.</summary>
    public KelButton? MainButton { get; set; }

    /// <summary>Escape and the right face button press it.</summary>
    public KelButton? BackButton { get; set; }

    public Rect Rect => Object.Get<Rect>()!;

    private KeySign? MainSign => field ??= MainButton is null ? null : AddSign(MainButton);
    private KeySign? BackSign => field ??= BackButton is null ? null : AddSign(BackButton);

    public static StandInPicture Open()
    {
        var canvas = Canvas.Create("Stand-in", SortingOrder);
        canvas.Object.KeepAcrossScenes();
        canvas.Object.Add(new CanvasGroup { Alpha = 0 }).TweenAlpha(1, FadeSeconds).Unscaled();
        canvas.Rect.AddPanel("Shade", new PanelLook(Palette.Shade.WithAlpha(0.75f)) { Radius = 0 }, catchesTouches: true);
        var picture = canvas.Object.Add<StandInPicture>();
        canvas.Object.Add(picture.wait);
        picture.wait.ComeToLight();
        return picture;
    }

    /// <summary>A click handler that closes the picture first, so that the game is in sight again when it hears of the click.</summary>
    public Action Closing(Action then) => () =>
    {
        if (IsDestroyed)
            return;
        Close();
        then();
    };

    public void Close()
    {
        Show.Devices.Captors.Remove(this);
        Object.Destroy();
        FocusScope.Uncover();
    }

    void IKeyCaptor.KeyDown(Key key)
    {
        if (wait.Refuses())
            return;
        if (key is Key.Enter or Key.Space or Key.PadSouth)
            MainButton?.ForceClick();
        else if (key is Key.Escape or Key.PadEast)
            BackButton?.ForceClick();
    }

    protected override void OnEnabled() => Show.Devices.Captors.Add(this);
    protected override void OnDisabled() => Show.Devices.Captors.Remove(this);

    protected override void OnUpdate()
    {
        Refresh(MainSign, "Enter", KeyIcons.PadSouth);
        Refresh(BackSign, "Esc", KeyIcons.PadEast);
    }

    private static void Refresh(KeySign? sign, string key, Icon padButton)
    {
        sign?.Text = Show.Devices.PlaysWithPad ? "" : key;
        sign?.Icon = Show.Devices.PlaysWithPad ? padButton : null;
    }

    private static KeySign AddSign(KelButton button)
    {
        var sign = button.Rect.AddKeySign("Key", "");
        sign.Rect.Pin(At.UpperLeft, -6, 18, 44, 44);
        sign.Object.Add<Hug>();
        return sign;
    }
}
