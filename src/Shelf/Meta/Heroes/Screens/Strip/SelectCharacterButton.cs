using System.Numerics;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>One hero of the selection strip. Selected, it is large, bright, raised and named; otherwise small and faded.</summary>
public sealed class SelectCharacterButton : KelButton
{
    public const float Size = 260;

    private const float Seconds = 0.15f, SmallScale = 0.55f, Raised = 60;

    private static readonly Color fadeColor = Color.Hex(0x9C98B4);

    private Picture icon = null!;
    private Label nameText = null!;
    private Vector2 startPosition;

    public HeroId HeroId { get; private init; }

    /// <summary>It begins unselected. `x` is from the middle of the strip.</summary>
    public static SelectCharacterButton Create(Rect strip, HeroViewConfig hero, float x)
    {
        var disc = new PanelLook(hero.HeroDetailBg.Light, hero.HeroDetailBg.Full) { Radius = 999, Outline = 6, InnerEdge = 5, Shadow = 14 };
        var rect = strip.AddPanel($"{hero.HeroId}", disc, catchesTouches: true).Rect.PinCenter(At.Center, x, 0, Size, Size);
        var button = new SelectCharacterButton { HeroId = hero.HeroId, startPosition = rect.AnchoredPosition };
        button.icon = rect.AddPicture("Face", hero.HeroIcon);
        button.icon.Rect.Fill(6, 6, 6, 6);
        button.nameText = rect.AddLabel("Name", hero.HeroName, 48, TextLook.Thick);
        button.nameText.Rect.FillBottom(64, -60, -76);
        rect.Object.Add(button).HideCharacter(animate: false);
        return button;
    }

    public void ShowCharacter(bool animate)
    {
        Play(animate, 1, Color.White, startPosition + new Vector2(0, Raised), Eases.OutBack);
        nameText.Alpha = animate ? 0 : 1;
        if (animate)
            nameText.TweenAlpha(1, 0).Delay(Seconds);
    }

    public void HideCharacter(bool animate)
    {
        Play(animate, SmallScale, fadeColor, startPosition, Eases.InSine);
        nameText.Alpha = 0;
    }

    private void Play(bool animate, float scale, Color color, Vector2 place, Stage.Ease ease)
    {
        Show.Tweens.Kill(nameText);
        Show.Tweens.Kill(this);
        var change = Show.Tweens.Sequence(this)
            .Append(Object.TweenScale(scale, Seconds).Ease(ease))
            .Join(icon.TweenColor(color, Seconds).Ease(ease))
            .Join(this.Rect.TweenAnchored(place, Seconds).Ease(Eases.InOutSine));
        if (!animate)
            change.Kill(complete: true);
    }
}

public sealed class SelectCharacterButtonMediator(HeroModel heroModel) : KelButtonMediator<SelectCharacterButton>
{
    protected override void OnClick() => heroModel.SelectHero(view.HeroId);
}
