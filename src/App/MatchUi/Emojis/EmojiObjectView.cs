using System.Numerics;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>One slot of the emoji wheel.</summary>
public sealed class EmojiObjectView(Panel background, Picture icon, KeySign keySign) : Behaviour
{
    private const float Size = 92, Duration = 0.08f, DimAlpha = 0.75f, HighlightScale = 1.1f;

    private static readonly PanelLook Look = new(Color.White, Palette.Pale) { Radius = 999, Outline = 4 };

    public EmojiId EmojiId { get; private set; }
    public Icon? IconSprite => icon.Icon;
    public KeySign KeySign => keySign;

    public static EmojiObjectView Create(Rect wheel, Vector2 place, string key)
    {
        var slot = wheel.AddRect("Slot").PinCenter(At.Center, place.X, place.Y, Size, Size);
        var background = slot.AddPanel("Background", Look);
        var icon = slot.AddPicture("Icon", null);
        icon.Rect.Fill(10, 10, 10, 10);
        var sign = slot.AddKeySign("Key", key);
        sign.Rect.PinCenter(At.UpperLeft, 6, -10, 36, 36);
        slot.KeepClear(sign.Rect);
        return slot.Object.Add(new EmojiObjectView(background, icon, sign));
    }

    public void Init(EmojiViewData emoji)
    {
        EmojiId = emoji.EmojiId;
        icon.Icon = emoji.Icon;
    }

    public void Highlight(bool highlighted, bool animate)
    {
        var (duration, scale) = (animate ? Duration : 0, highlighted ? HighlightScale : 1);
        Show.Tweens.Kill(background);
        Object.KillTweens();
        icon.Object.KillTweens();
        background.TweenAlpha(highlighted ? 1 : DimAlpha, duration);
        Object.TweenScale(scale, duration);
        icon.Object.TweenScale(scale, duration);
    }

    protected override void OnWake() => Highlight(highlighted: false, animate: false);
}
