using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Gives each floating text a place on the picture where it covers no other text, no hero with its bars, no champion's bar and not
/// the top bar. One for each show.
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

    // In units on the picture: a hero with bars, level and name, around its feet; the bar, level and crown of a champion, around the
    // top of its head.
    private static readonly Area heroRoom = new(new(-1.3f, -0.05f), new(0.9f, 2.25f)), championRoom = new(new(-1, 0.1f), new(0.6f, 0.95f));

    /// Sideways and upwards in sizes of the text, the nearest first. Texts are wider than high.
    private static readonly Vector2[] steps =
    [
        .. from row in new[] { 0, 1, 2, 3, 4 }
        from column in new[] { 0, 0.5f, -0.5f, 1, -1, 1.5f, -1.5f, 2, -2 }
        orderby 2 * MathF.Abs(column) + row
        select new Vector2(column, row),
    ];

    private readonly (Area Room, double Until)[] texts = new (Area, double)[Kept];
    private readonly List<Area> bodies = [];
    private int oldest;

    public static TextPlaces Here => PerShow<TextPlaces>.Current;

    /// Returns the free place that is nearest to the wished one, for a text of this size in units.
    public Vector3 Take(Vector3 wish, Vector2 size)
    {
        if (CameraView.Main is { } camera)
            wish.Y -= MathF.Max(0, camera.ToViewport(wish).Y - BelowTopBar) * PictureHeight / PerHeight;
        FindBodies(wish);
        // A little smaller than the text, so that neighbours may touch.
        var wished = new Area(-size / 2, size / 2).Grow(-0.01f).Shift(OnPicture(wish));
        var shift = Vector2.Zero;
        foreach (var step in steps)
        {
            if (!IsFree(wished.Shift(step * size)))
                continue;
            shift = step * size;
            break;
        }
        texts[oldest++ % Kept] = (wished.Shift(shift), Show.Clock.Unscaled + Stay);
        return wish + new Vector3(shift.X, shift.Y / PerHeight, 0);
    }

    private static Vector2 OnPicture(Vector3 place) => new(place.X, place.Y * PerHeight + place.Z * PerDepth);

    private void FindBodies(Vector3 wish)
    {
        bodies.Clear();
        if (KelSimulation.Frame is not { } frame)
            return;
        foreach (var hero in frame.Each<Hero>())
        {
            if (KelEntityViewUpdater.ViewOf(hero.Entity)?.Object.Position is { } feet && !IsAbove(wish, feet))
                bodies.Add(heroRoom.Shift(OnPicture(feet)));
        }
        foreach (var npc in frame.FilterAlive<Npc>())
        {
            if (npc.Value.isChampion && KelEntityViewUpdater.ViewOf(npc.Entity)?.Object.Get<CharacterHandles>()?.Overhead is { } head)
                bodies.Add(championRoom.Shift(OnPicture(head.Position)));
        }
    }

    /// A hero's own texts start above its bars.
    private static bool IsAbove(Vector3 text, Vector3 feet) => Vector2.DistanceSquared(new(feet.X, feet.Z), new(text.X, text.Z)) < 0.01f;

    private bool IsFree(Area room)
    {
        foreach (var body in bodies)
        {
            if (!room.Overlap(body).IsEmpty)
                return false;
        }
        foreach (var (other, until) in texts)
        {
            if (Show.Clock.Unscaled < until && !room.Overlap(other).IsEmpty)
                return false;
        }
        return true;
    }
}
