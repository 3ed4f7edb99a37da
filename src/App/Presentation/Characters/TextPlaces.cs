using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Gives each floating text a place on the picture where it covers neither another one nor the local hero, its bar or the top bar.
/// One for each show.
public sealed class TextPlaces
{
    /// More texts at once would be unreadable anyhow; the oldest place is given up.
    private const int Kept = 24;

    /// Seconds for which a text keeps its place. Then it is so pale that the next one may cover it.
    private const double Stay = 0.65;

    // How far the match's camera shows a unit of height and a unit of depth above each other, and the height of its picture in units.
    private const float PerHeight = 0.616f, PerDepth = 0.788f, PictureHeight = 15;

    /// The top bar lies above this share of the picture.
    private const float BelowTopBar = 0.84f;

    // The local hero with its bars and its level, in units on the picture: the middle, seen from its feet, and half the size.
    private static readonly Vector2 heroMiddle = new(-0.2f, 1.1f), heroHalf = new(1.1f, 1.15f);

    /// Sideways and upwards in sizes of the text, the nearest first.
    private static readonly Vector2[] steps =
    [
        .. from row in new[] { 0, 1, 2 }
        from column in new[] { 0, 1, -1, 1.5f, -1.5f, 2, -2 }
        orderby MathF.Abs(column) + 0.9f * row
        select new Vector2(column, row),
    ];

    private readonly Taken[] taken = new Taken[Kept];
    private int oldest;

    public static TextPlaces Here => PerShow<TextPlaces>.Current;

    /// Returns the free place that is nearest to the wished one, for a text of this size in units.
    public Vector3 Take(Vector3 wish, Vector2 size)
    {
        if (CameraView.Main is { } camera)
            wish.Y -= MathF.Max(0, camera.ToViewport(wish).Y - BelowTopBar) * PictureHeight / PerHeight;
        var (middle, hero) = (OnPicture(wish), HeroBeside(wish));
        var place = middle;
        foreach (var step in steps)
        {
            var free = middle + step * size;
            if (!IsFree(free, size / 2, hero))
                continue;
            place = free;
            break;
        }
        taken[oldest++ % Kept] = new(place, size / 2, Show.Clock.Unscaled + Stay);
        return wish + new Vector3(place.X - middle.X, (place.Y - middle.Y) / PerHeight, 0);
    }

    private static Vector2 OnPicture(Vector3 place) => new(place.X, place.Y * PerHeight + place.Z * PerDepth);

    /// The middle of the local hero. Null for the hero's own texts, which start above its bars.
    private static Vector2? HeroBeside(Vector3 wish)
    {
        if (GameplayAPI.LocalPlayerModel?.HeroEntityRef is not { } entity || KelEntityViewUpdater.ViewOf(entity) is not { } hero)
            return null;
        var feet = hero.Object.Position;
        return Vector2.DistanceSquared(new(feet.X, feet.Z), new(wish.X, wish.Z)) < 0.01f
            ? null
            : OnPicture(feet) + heroMiddle;
    }

    private bool IsFree(Vector2 middle, Vector2 half, Vector2? hero)
    {
        if (hero is { } body && Touch(middle - body, half + heroHalf))
            return false;
        foreach (ref readonly var other in taken.AsSpan())
        {
            if (Show.Clock.Unscaled < other.Until && Touch(middle - other.Middle, half + other.Half))
                return false;
        }
        return true;
    }

    private static bool Touch(Vector2 way, Vector2 reach) => MathF.Abs(way.X) < reach.X * 0.98f && MathF.Abs(way.Y) < reach.Y * 0.98f;

    private readonly record struct Taken(Vector2 Middle, Vector2 Half, double Until);
}
