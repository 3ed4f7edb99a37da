using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// Keeps an arrow at the edge of the screen clear of the buttons, the goal and the other arrows. Lengths are canvas units, places from
/// the middle of the screen.
/// </summary>
internal sealed class ArrowCaption(Rect arrow) : Caption
{
    /// <summary>Half the disc and half the tip with their outlines, and from the disc's middle to the tip's.</summary>
    private const float HalfDisc = 41, HalfTip = 27, TipAway = 60;

    /// <summary>How far from its wished place the arrow may move to find a free one.</summary>
    private const float Farthest = 320;

    private Vector2 wish, room;

    /// <summary>The direction from the disc to the tip.</summary>
    public Vector2 Heading { get; set; }

    protected internal override CaptionRank Rank => CaptionRank.Arrow;

    protected internal override Area Reach
        => new(Vector2.Max(-room - wish, new(-Farthest)), Vector2.Min(room - wish, new(Farthest)));

    private CanvasGroup Group => field ??= Object.Add<CanvasGroup>();

    /// <summary>Sets the place that the arrow would like, and how far it may go from the middle of the screen to each side.</summary>
    public void Wish(Vector2 place, Vector2 within) => (wish, room) = (place, within);

    protected internal override void Measure(List<Area> rooms)
    {
        var middle = arrow.Parent!.Size / 2 + wish;
        rooms.Add(new Area(middle, middle).Grow(HalfDisc));
        rooms.Add(new Area(middle, middle).Shift(TipAway * Heading).Grow(HalfTip));
    }

    protected override void Place(Vector2 shift, float strength)
    {
        arrow.AnchoredPosition = wish + shift;
        Group.Alpha = strength;
    }
}
