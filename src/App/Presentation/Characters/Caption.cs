using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// How important a caption is, from the first to give way to the last.
public enum CaptionRank { Fading, Helper, Enemy, LesserNumber, Number, Champion, Companion, Arrow, OwnHero }

/// What is written above a character, its HUD or a floating number, and the arrows to what is off camera. CaptionLayout finds a place
/// for each on the picture; what finds none fades. Lengths are in canvas units, places from the lower left of the picture.
public abstract class Caption : Behaviour
{
    /// In units a second: the least speed of a glide, and what is added for each unit of the way.
    private const float LeastGlide = 150, GlideRate = 14;

    /// How much strength a caption gains or loses in a second.
    private const float FadeIn = 14, FadeOut = 12;

    /// Seconds for which a caption stays away after something has covered it.
    private const float Rest = 0.3f;

    private bool isNew;
    private float strength;
    private double restsUntil;

    /// The areas that it covers at its natural place.
    internal List<Area> Rooms { get; } = [];

    /// How far the caption is from its natural place now, and how far when it has glided to its goal.
    internal Vector2 Shift { get; private set; }
    internal Vector2 Goal { get; set; }

    /// Whether it can be read, so that nothing else may lie there.
    internal bool IsSeen => strength > 0.2f;

    /// Whether it has lost its place for good.
    internal bool IsGone => IsBrief && !IsSeen;

    protected internal abstract CaptionRank Rank { get; }

    /// Of two captions of one rank, the lower number gives way.
    protected internal virtual double Claim => 0;

    /// False while it has nothing to say.
    protected internal virtual bool IsWanted => true;

    /// How far it may move from its natural place.
    protected internal virtual Area Reach => default;

    /// A further area that captions placed after this one may not cover: a hero's body, a champion's head.
    protected internal virtual Area Body => default;

    /// Whether it appears at once, and never comes back.
    protected virtual bool IsBrief => false;

    /// Adds the areas that it covers at its natural place; none while there is nothing of it.
    protected internal abstract void Measure(List<Area> rooms);

    /// Shows the caption at `shift` from its natural place. `strength` goes from 0, when it is hidden, to 1.
    protected abstract void Place(Vector2 shift, float strength);

    protected override void OnEnabled()
    {
        (Shift, Goal, strength, restsUntil, isNew) = (default, default, IsBrief ? 1 : 0, 0, true);
        CaptionLayout.Here.Add(this);
    }

    protected override void OnDisabled() => CaptionLayout.Here.Remove(this);

    /// Moves and fades it by one frame's step. The own hero's bars are never covered, and an arrow is gone before it lies on a button.
    internal void Settle(CaptionLayout layout, bool hasPlace)
    {
        var (seconds, now) = (Show.Clock.UnscaledDelta, Show.Clock.Unscaled);
        Shift = IsSeen && !isNew ? Glide(seconds) : Goal;
        var isCovered = !layout.IsFree(this, Shift);
        if (isCovered)
            restsUntil = IsBrief ? double.PositiveInfinity : now + Rest;
        if (Rank == CaptionRank.OwnHero)
            strength = 1;
        else if (isCovered && (isNew || Rank == CaptionRank.Arrow))
            strength = 0;
        else
            strength = Math.Clamp(strength + (hasPlace && now >= restsUntil ? FadeIn : -FadeOut) * seconds, 0, 1);
        isNew = false;
        // CaptionLayout skips it from now on, so no trace of it may stay.
        if (IsGone)
            strength = 0;
        Place(Shift, strength);
    }

    private Vector2 Glide(float seconds)
    {
        var way = Goal - Shift;
        var length = way.Length();
        var step = (LeastGlide + GlideRate * length) * seconds;
        return step >= length ? Goal : Shift + way * (step / length);
    }
}
