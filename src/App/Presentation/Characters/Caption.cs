using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>How important a caption is, from the first to give way to the last.</summary>
public enum CaptionRank { Fading, Helper, Enemy, LesserNumber, Number, Champion, Companion, Arrow, OwnHero }

/// <summary>
/// What is written above a character, its HUD or a floating number, and the arrows to what is off camera. CaptionLayout finds a place
/// for each on the picture; what finds none fades. Lengths are in canvas units, places from the lower left of the picture.
/// </summary>
public abstract class Caption : Behaviour
{
    /// <summary>In units a second: the least speed of a glide, and what is added for each unit of the way.</summary>
    private const float LeastGlide = 150, GlideRate = 14;

    /// <summary>How much strength a caption gains or loses in a second.</summary>
    private const float FadeIn = 14, FadeOut = 12;

    /// <summary>Seconds for which a caption stays away after something has covered it.</summary>
    private const float Rest = 0.3f;

    private bool isNew;
    private float strength;
    private double restsUntil;

    /// <summary>The areas that it covers at its natural place.</summary>
    internal List<Area> Rooms { get; } = [];

    /// <summary>How far the caption is from its natural place now. It glides towards Goal.</summary>
    internal Vector2 Shift { get; private set; }
    internal Vector2 Goal { get; set; }

    /// <summary>Whether it can be read, so that nothing else may lie there.</summary>
    internal bool IsSeen => strength > 0.2f;

    /// <summary>Whether it has lost its place for good.</summary>
    internal bool IsGone => IsBrief && !IsSeen;

    protected internal abstract CaptionRank Rank { get; }

    /// <summary>Of two captions of one rank, the lower number gives way.</summary>
    protected internal virtual double Claim => 0;

    /// <summary>False while it has nothing to say.</summary>
    protected internal virtual bool IsWanted => true;

    /// <summary>How far it may move from its natural place.</summary>
    protected internal virtual Area Reach => default;

    /// <summary>A further area that captions placed after this one may not cover: a hero's body, a champion's head.</summary>
    protected internal virtual Area Body => default;

    /// <summary>Whether it appears at once, and never comes back.</summary>
    protected virtual bool IsBrief => false;

    /// <summary>Adds the areas that the caption covers at its natural place; none while it has nothing to show.</summary>
    protected internal abstract void Measure(List<Area> rooms);

    /// <summary>Shows the caption at `shift` from its natural place. `strength` goes from 0, when it is hidden, to 1.</summary>
    protected abstract void Place(Vector2 shift, float strength);

    protected override void OnEnabled()
    {
        (Shift, Goal, strength, restsUntil, isNew) = (default, default, IsBrief ? 1 : 0, 0, true);
        CaptionLayout.Here.Add(this);
    }

    protected override void OnDisabled() => CaptionLayout.Here.Remove(this);

    /// <summary>One frame's glide and fade. The own hero's bars are never covered; an arrow is gone before it lies on a button.</summary>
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
