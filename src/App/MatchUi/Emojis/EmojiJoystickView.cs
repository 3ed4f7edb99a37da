using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>The emoji button. A tap sends the current emoji; a drag to the left chooses another, and the release sends it.</summary>
public sealed class EmojiJoystickView(JoystickParts parts, SkillButton button, Rect wheel, EmojiObjectView[] emojisToSelect)
    : JexJoystick(parts)
{
    private const int SlotCount = 3, NoSlot = -1;

    /// <summary>The slots follow each other counter-clockwise from straight up, this many degrees each.</summary>
    private const float SlotAngle = 60;

    /// <summary>In canvas units.</summary>
    private const float Size = 88, SlotDistance = 130, RingWidth = 28;

    [Inject] private readonly EmojiViewConfig emojiViewConfig = null!;
    [Inject] private readonly IHaptics haptics = null!;

    private int currentIndex = NoSlot;

    public event Action<EmojiId>? OnShowEmoji;

    public EmojiId CurrentEmoji { get; private set; }
    public SkillButton Button => button;
    public IReadOnlyList<EmojiObjectView> Slots => emojisToSelect;

    public static EmojiJoystickView Create(Rect canvas)
    {
        var place = canvas.AddRect("Emoji").PinCenter(At.LowerRight, -72, 610, Size, Size);
        var wheel = place.AddRect("Wheel");
        var slots = Enumerable.Range(0, SlotCount).Select(i => EmojiObjectView.Create(wheel, DirectionOf(i) * SlotDistance, $"{i + 1}"));
        var ring = place.AddPanel("Ring", MatchControls.RingLook);
        ring.Rect.Fill(-RingWidth, -RingWidth, -RingWidth, -RingWidth);
        var button = ring.Rect.AddSkillButton("Button", Icons.Face, new Hue(Color.White, Palette.Steel.Light), "E");
        button.Rect.PinCenter(At.Center, 0, 0, Size, Size);
        button.Icon.Rect.Fill(12, 12, 12, 10);
        button.KeySign.Rect.PinCenter(At.UpperLeft, 4, -8, 40, 40);
        button.KeepClear();
        place.Object.Add(new SightClearance(place, ring.Object.Add(new CanvasGroup())));
        var parts = new JoystickParts(place, ring, button.Rect) { DragDeadzone = 0.6f };
        var view = new EmojiJoystickView(parts, button, wheel, [.. slots]);
        wheel.Object.Active = false;
        return place.Object.Add(view);
    }

    /// <summary>From the button to the middle of a slot.</summary>
    public static Vector2 DirectionOf(int index)
    {
        var (sine, cosine) = MathF.SinCos(Angles.Radians((index + 0.5f) * SlotAngle));
        return new(-sine, cosine);
    }

    public void Init()
    {
        SetDefaultEmoji();
        InitializeEmojisToSelect();
    }

    public void SetDefaultEmoji()
        => SetCurrentEmoji(emojiViewConfig.EmojiList.FirstOrDefault(entry => entry.IsDefault)?.EmojiId ?? EmojiId.None);

    public void InitializeEmojisToSelect()
    {
        for (var i = 0; i < emojisToSelect.Length; i++)
            emojisToSelect[i].Init(emojiViewConfig.EmojiList[i]);
    }

    /// <summary>None for an index that names no slot.</summary>
    public EmojiId GetEmojiIdFromIndex(int index) => emojisToSelect.ElementAtOrDefault(index)?.EmojiId ?? EmojiId.None;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        OnJoystickDown += Open;
        OnJoystickDrag += Choose;
        OnJoystickUp += Send;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        OnJoystickDown -= Open;
        OnJoystickDrag -= Choose;
        OnJoystickUp -= Send;
    }

    private void Open()
    {
        wheel.Object.Active = true;
        wheel.Object.KillTweens();
        wheel.Object.LocalScale = new(0.6f);
        wheel.Object.TweenScale(1, 0.14f).Ease(Eases.OutBack).Unscaled();
    }

    /// <summary>Every direction to the right gives a negative index.</summary>
    private void Choose(Vector2 direction, bool isCancelled)
        => SetActiveIndex((int)MathF.Floor(float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Y)) / -SlotAngle));

    private void SetActiveIndex(int index)
    {
        if (index < 0 || index >= emojisToSelect.Length)
            index = NoSlot;
        if (index == currentIndex)
            return;
        currentIndex = index;
        for (var i = 0; i < emojisToSelect.Length; i++)
            emojisToSelect[i].Highlight(i == index, animate: true);
        haptics.LightImpact();
    }

    private void Send(Vector2 direction, bool isCancelled)
    {
        wheel.Object.Active = false;
        if (!isCancelled && CanSendEmoji())
            OnShowEmoji?.Invoke(CurrentEmoji);
    }

    /// <summary>Makes the chosen slot's emoji the current one. False after a drag that ends beside the slots.</summary>
    private bool CanSendEmoji()
    {
        if (currentIndex == NoSlot)
            return !IsDragged;
        SetCurrentEmoji(GetEmojiIdFromIndex(currentIndex));
        return true;
    }

    private void SetCurrentEmoji(EmojiId emoji)
    {
        CurrentEmoji = emoji;
        button.Icon.Icon = emojiViewConfig.GetEmojiIcon(emoji);
    }
}

/// <summary>Sends the chosen emoji into the match, from where it comes back as an event for every player.</summary>
public sealed class EmojiJoystickMediator : KelMediator<EmojiJoystickView>
{
    public override void OnRegister()
    {
        view.OnShowEmoji += Send;
        view.Init();
    }

    public override void OnRemove() => view.OnShowEmoji -= Send;

    private static void Send(EmojiId emoji)
    {
        if (KelSimulation.GameExist)
            KelSimulation.SendCommand(new ShowEmojiCommand { emojiId = emoji });
    }
}
