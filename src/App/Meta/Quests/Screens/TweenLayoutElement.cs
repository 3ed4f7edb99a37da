using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The place of one row in a quest list. It grows and collapses, so that the rows below glide.</summary>
public sealed class TweenLayoutElement : Behaviour
{
    private const float Gap = 12, Seconds = 0.1f, Delay = 0.5f;

    private static readonly Vector2 open = new(QuestButtonView.Width, QuestButtonView.Height + Gap), shut = open with { Y = 0 };

    private SizeWish wish = null!;

    /// <summary>The visible row. It is inactive while the element is collapsed.</summary>
    public Rect Container { get; private init; } = null!;

    /// <summary>It begins collapsed.</summary>
    public static TweenLayoutElement Create(Rect parent, string name)
    {
        var place = parent.AddRect(name);
        var container = place.AddRect("Row").PinCenter(At.Center, 0, 0, QuestButtonView.Width, QuestButtonView.Height);
        container.Object.Active = false;
        var wish = place.Object.Add(new SizeWish { Preferred = shut });
        return place.Object.Add(new TweenLayoutElement { Container = container, wish = wish });
    }

    public void TweenShow() => Change(isShown: true);
    public void TweenHide() => Change(isShown: false);

    /// <summary>The row vanishes at once; its gap stays for a moment.</summary>
    public void TweenDestroy() => Change(isShown: false).Delay(Delay).OnDone(Object.Destroy);

    private Tween Change(bool isShown)
    {
        Container.Object.Active = isShown;
        Show.Tweens.Kill(wish);
        return wish.TweenPreferred(isShown ? open : shut, Seconds).Ease(Eases.InOutSine);
    }
}
