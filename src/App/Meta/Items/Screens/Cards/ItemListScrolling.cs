using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public static class ItemListScrolling
{
    /// <summary>In seconds.</summary>
    private const float ScrollAnimSpeed = 0.25f;

    extension(ScrollView list)
    {
        /// <summary>`y` is in canvas units from the top of the content.</summary>
        public void ScrollTo(float y, bool animate)
        {
            var to = list.Content.AnchoredPosition with { Y = list.Limit(y) };
            Show.Tweens.Kill(list.Content);
            list.ScrollBy(Vector2.Zero);
            if (animate)
                list.Content.TweenAnchored(to, ScrollAnimSpeed).Ease(Eases.InOutSine).Unscaled();
            else
                list.Content.AnchoredPosition = to;
        }

        public void ScrollDown(float way) => list.ScrollTo(list.Content.AnchoredPosition.Y + way, animate: true);

        /// <summary>How much of a way down the list can really go; both are negative upwards.</summary>
        public float PossibleWayDown(float way) => list.Limit(list.Content.AnchoredPosition.Y + way) - list.Content.AnchoredPosition.Y;

        private float Limit(float y) => Math.Clamp(y, 0, MathF.Max(0, list.Content.Size.Y - list.Object.Get<Rect>()!.Size.Y));
    }
}
