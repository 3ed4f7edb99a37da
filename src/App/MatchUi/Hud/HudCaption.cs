using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>A part of a HUD as one caption, so that it stays clear of the others. It moves and fades its own object's rectangle.</summary>
public abstract class HudCaption : Caption
{
    private Vector2 home;

    /// <summary>The rectangles that the caption covers. An inactive one does not count.</summary>
    public required Rect[] Parts { get; init; }

    private HudView Hud => field ??= Object.GetAbove<HudView>()!;
    private Rect Rect => field ??= Object.Get<Rect>()!;
    private CanvasGroup Group => field ??= Object.Add<CanvasGroup>();

    protected override void OnWake() => home = Rect.AnchoredPosition;

    protected internal override void Measure(List<Area> rooms)
    {
        var unit = CaptionLayout.Unit;
        foreach (var part in Parts)
        {
            if (!part.Object.ActiveInHierarchy)
                continue;
            var area = part.ScreenArea;
            if (area.Width > 1)
                rooms.Add(new Area(area.Min / unit, area.Max / unit).Shift(home - Rect.AnchoredPosition));
        }
    }

    protected override void Place(Vector2 shift, float strength)
    {
        Rect.AnchoredPosition = home + shift;
        Group.Alpha = strength;
    }

    /// <summary>The figure's area above `share` of its height, extended by `halfWidth` to either side; in canvas units.</summary>
    protected Area Figure(float share, float halfWidth)
    {
        if (Hud.Body is not var (feet, head))
            return default;
        var (low, high) = (Vector2.Lerp(feet, head, share) / CaptionLayout.Unit, head / CaptionLayout.Unit);
        return new(new(MathF.Min(low.X, high.X) - halfWidth, low.Y - 12), new(MathF.Max(low.X, high.X) + halfWidth, high.Y));
    }
}

/// <summary>A message over a hero.</summary>
public sealed class PopUpCaption(bool isOwn) : HudCaption
{
    protected internal override CaptionRank Rank => isOwn ? CaptionRank.OwnHero : CaptionRank.Companion;
    protected internal override Area Reach => new(new(-120, -80), new(120, 80));
}

/// <summary>The own hero's bars never move nor fade; a companion's do.</summary>
public sealed class HeroCaption(bool isOwn) : HudCaption
{
    protected internal override CaptionRank Rank => isOwn ? CaptionRank.OwnHero : CaptionRank.Companion;
    protected internal override Area Reach => isOwn ? default : new(new(-70, -60), new(70, 60));
    protected internal override Area Body => isOwn ? Figure(0, 50) : Figure(0.5f, 30);
}

/// <summary>An enemy's or helper's bar, shown only if it is a champion, the local hero's target, hurt, or under an effect.</summary>
public sealed class NpcCaption(HealthBarView bar, ChampionView champion, LevelLabelView badge, Rect[] signs, bool isHelper) : HudCaption
{
    /// <summary>Seconds for which a bar that is shown keeps its place against one that was hit later.</summary>
    private const double Stays = 1;

    protected internal override CaptionRank Rank => IsChampion ? CaptionRank.Champion : isHelper ? CaptionRank.Helper : CaptionRank.Enemy;
    protected internal override double Claim => bar.HurtAt + (IsSeen ? Stays : 0);
    protected internal override bool IsWanted => IsChampion || bar.IsHurt || badge.Object.LocalScale.X > 0 || Array.Exists(signs, IsShown);
    protected internal override Area Reach => IsChampion ? new(new(-125, -160), new(125, 60)) : new(new(-60, -80), new(60, 45));
    protected internal override Area Body => IsChampion ? Figure(0.5f, 30) : default;

    private bool IsChampion => champion.ChampionIcon.Enabled;

    private static bool IsShown(Rect sign) => sign.Object.Active;
}
