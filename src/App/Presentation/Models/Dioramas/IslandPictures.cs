/*
 * Defines the stills of the islands, the cairns and the stepping stones, and works out where a
 * cairn or milestone belongs on an island's picture. Island, Cairn and Stones give their stills
 * the same tilt and the same number of canvas units per scene unit, so the pictures can be laid
 * over one another. Seen repeats that projection in plain arithmetic, and must change along with
 * the settings in Island. Static fields are set in the order they are written, so the sizes and
 * lights have to stay above the stills and places that read them.
 */
using System.Numerics;
using Cairnfall.App.Meta;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The stills of the map. All islands share one scale and origin, so a cairn or a label fits on each at the same place.</summary>
public static class IslandPictures
{
    /// <summary>In canvas units.</summary>
    public static readonly Vector2 Size = new(540, 480), CairnSize = new(140, 180), StonesSize = new(220, 120);

    /// <summary>
    /// UnitsHigh scene units fill Size.Y, so one unit is 480 / 10.6, or about 45.3 canvas units.
    /// OriginBelowMiddle is a fraction of the picture's height.
    /// </summary>
    private const float Down = 26, UnitsHigh = 10.6f, OriginBelowMiddle = .1f;

    private static readonly Daylight morning = Daylight.Portrait with
    {
        Direction = new(-.6f, 1, -.45f), Brightest = new(-.5f, .9f, -.7f), Sun = new(.72f, .66f, .52f),
    };

    /// <summary>
    /// Only Sun and Sky differ from morning, so the light falls from the same direction in each
    /// world.
    /// </summary>
    private static readonly Daylight shade = morning with { Sun = new(.7f, .62f, .46f), Sky = new(.42f, .46f, .52f) };
    private static readonly Daylight evening = morning with { Sun = new(.78f, .6f, .4f), Sky = new(.44f, .42f, .58f) };

    private static readonly Dictionary<IslandLandmark, Still> islands = new()
    {
        [IslandLandmark.Jetty] = Island(Greenhollow.Jetty, morning),
        [IslandLandmark.MillWheel] = Island(Greenhollow.MillWheel, morning),
        [IslandLandmark.CloverHill] = Island(Greenhollow.CloverHill, morning),
        [IslandLandmark.Orchard] = Island(Greenhollow.Orchard, morning),
        [IslandLandmark.Windmill] = Island(Greenhollow.Windmill, morning),
        [IslandLandmark.MossyArch] = Island(Rustwood.MossyArch, shade),
        [IslandLandmark.HollowTrunk] = Island(Rustwood.HollowTrunk, shade),
        [IslandLandmark.CrookedBridge] = Island(Rustwood.CrookedBridge, shade),
        [IslandLandmark.Kiln] = Island(Rustwood.Kiln, shade),
        [IslandLandmark.LilyPond] = Island(Rustwood.LilyPond, shade),
        [IslandLandmark.GoatSteps] = Island(Highcairn.GoatSteps, evening),
        [IslandLandmark.BrokenTower] = Island(Highcairn.BrokenTower, evening),
        [IslandLandmark.Quarry] = Island(Highcairn.Quarry, evening),
        [IslandLandmark.StormLedge] = Island(Highcairn.StormLedge, evening),
        [IslandLandmark.StoneRing] = Island(Highcairn.StoneRing, evening),
    };

    public static readonly Still Road = Island(Highcairn.Stair, evening with { Sun = new(.6f, .54f, .5f), Sky = new(.46f, .44f, .66f) });
    public static readonly Still FallenCairn = Cairn(DioramaProps.FallenCairn), RaisedCairn = Cairn(DioramaProps.RaisedCairn);

    private static readonly Still seaStones = Stones(DioramaProps.SeaStones), floatingStones = Stones(DioramaProps.FloatingStones);

    /// <summary>The middle of a cairn's picture and of the road's milestone, from the middle of an island's picture.</summary>
    public static readonly Vector2 CairnPlace = Seen(new(-2.4f, 0, -2)) + new Vector2(0, CairnSize.Y * .3f),
        MilestonePlace = Seen(new(-2.4f, 1, -2));

    /// <summary>
    /// Throws KeyNotFoundException for a landmark without an entry in the table, so a new landmark
    /// needs one there.
    /// </summary>
    public static Still Of(IslandLandmark landmark) => islands[landmark];

    /// <summary>The stepping stones to the next island.</summary>
    public static Still StonesOf(Surroundings surroundings) => surroundings == Surroundings.Sea ? seaStones : floatingStones;

    /// <summary>
    /// Scaling the span by the ratio of the heights keeps a unit equally large in the smaller
    /// picture: 10.6 * 120 / 480 = 2.65 units.
    /// </summary>
    private static Still Stones(Model model)
        => new(set => set.Put(model)) { Down = Down, Span = UnitsHigh * StonesSize.Y / Size.Y, Light = morning, Outline = 3 };

    private static Still Island(Action<SceneObject> build, Daylight light)
        => new(build) { Down = Down, Span = UnitsHigh, Shift = new(0, -OriginBelowMiddle), Light = light, Outline = 3 };

    /// <summary>
    /// The shift of -.3 puts the cairn's foot .3 of the height below the middle. CairnPlace adds
    /// the same .3 * 180 = 54 back, so the two numbers must change together.
    /// </summary>
    private static Still Cairn(Model model) => new(set => set.Put(model, size: 1.1f))
    {
        Down = Down, Span = UnitsHigh * CairnSize.Y / Size.Y, Shift = new(0, -.3f), Light = morning, Outline = 3,
    };

    private static Vector2 Seen(Vector3 point)
    {
        // Tilting the view by Down turns height into Y * cos and depth into Z * sin, with no
        // perspective, and a larger result is higher up. For (-2.4, 0, -2) this gives about
        // (-108.7, -87.7), which CairnPlace then raises by 54 to -33.7.
        var (sine, cosine) = MathF.SinCos(Angles.Radians(Down));
        return new Vector2(point.X, point.Y * cosine + point.Z * sine - UnitsHigh * OriginBelowMiddle) * Size.Y / UnitsHigh;
    }
}
