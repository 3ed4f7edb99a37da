/*
 * Pins down the edge cases of Line and Sweep on one fixed map, Place. The two theories give start
 * and way in tenths of a unit and compare the hits as text made by Described, so an empty string
 * means that nothing was met. The two facts after them demand exact results, where the slightest
 * rounding error would fail.
 */
namespace Cairnfall.Engine.Tests;

/// <summary>
/// What a line or a swept ball meets when it starts, ends or runs right at something. A cairn stands at the origin,
/// 1 in radius and 2 high, on ground that lies at height 0; a wall stands from x 4 to 6, and a ball floats at z 12.
/// </summary>
public class WaysTest
{
    /// <summary>
    /// Hits come in this order, not by distance: the line straight down the cairn expects the
    /// ground before the crate, though it meets the crate's top first.
    /// </summary>
    private static readonly StaticCollider[] Place =
    [
        new(SimShape.Box(new FixedVec3(20, 1, 20)), new FixedVec3(0, -1, 0), Arena.Ground),
        new(SimShape.Cylinder(1, 2), FixedVec3.Zero, Arena.Crate),
        new(SimShape.Box(new FixedVec3(1, 2, 9)), new FixedVec3(5, 2, 0), Arena.Wall),
        new(SimShape.Sphere(1), new FixedVec3(0, 1, 12), Arena.Gate),
    ];

    /// <summary>In tenths of a unit: from, to, and what is met at which x.</summary>
    [Theory]
    [InlineData("through the cairn to the wall", -30, 10, 0, 90, 10, 0, "Crate -10, Wall 40")]
    [InlineData("past the cairn", -30, 10, 11, 30, 10, 11, "")]
    [InlineData("over the cairn", -30, 21, 0, 30, 21, 0, "")]
    [InlineData("farther than anything", -30, 10, 0, 320000, 10, 32000, "Crate -10, Wall 40")]
    [InlineData("no length", 0, 10, 0, 0, 10, 0, "")]
    [InlineData("no length in the ball", 0, 10, 120, 0, 10, 120, "")]
    [InlineData("through the ball", -30, 10, 120, 30, 10, 120, "Gate -10")]
    [InlineData("out of the ball", -1, 10, 120, -30, 10, 120, "")]
    [InlineData("up to the wall", 20, 10, 0, 40, 10, 0, "")]
    [InlineData("along the wall", 40, 10, -30, 40, 10, 30, "")]
    [InlineData("off the wall", 40, 10, 0, 20, 10, 0, "")]
    [InlineData("a swing that starts in the cairn", -9, 10, 0, 30, 10, 0, "Crate -9")]
    [InlineData("out of the cairn", 1, 10, 0, 30, 10, 0, "")]
    [InlineData("pressed to the wall, into the room", 41, 10, 0, 20, 10, 10, "")]
    [InlineData("pressed to the wall, into it", 41, 10, 0, 90, 10, 0, "Wall 41")]
    [InlineData("level with the ground", -30, 0, 0, 50, 0, 0, "Crate -10, Wall 40")]
    [InlineData("onto the ground", -30, 10, 0, -20, -10, 0, "Ground -25")]
    [InlineData("straight down the cairn", 5, 50, 0, 5, -10, 0, "Ground 5, Crate 5")]
    public void A_line_meets(string way, int x, int y, int z, int toX, int toY, int toZ, string expected)
    {
        using var arena = new Arena(Place);
        // Ending at a surface or running along it is no hit. A line that starts inside meets the
        // shape at its start if it heads further in, as from x 4.1 into the wall, and not at all
        // if it heads out or has no length.
        var hits = arena.Physics.Line(Tenths(x, y, z), Tenths(toX, toY, toZ), -1).AsSpan().ToArray();
        Assert.True(expected == Described(hits), $"{way}: {Described(hits)}");
    }

    [Theory]
    [InlineData("a walker's foot", 20, 7, 0, 0, -10, 0, "Ground 20")]
    [InlineData("a walker in the air", 20, 17, 0, 0, -10, 0, "")]
    [InlineData("a ball that the wall stops", 20, 10, 0, 40, 0, 0, "Wall 40")]
    [InlineData("a ball that leaves the wall", 39, 10, 0, -20, 0, 0, "")]
    [InlineData("a ball that enters the wall", 39, 10, 0, 20, 0, 0, "Wall 40")]
    [InlineData("a ball that does not move", 39, 10, 0, 0, 0, 0, "")]
    public void A_ball_meets(string way, int x, int y, int z, int moveX, int moveY, int moveZ, string expected)
    {
        using var arena = new Arena(Place);
        // The ball's radius is 0.2. From height 0.7 a fall of 1 takes it through the ground; from
        // 1.7 its lowest point ends at 0.5. At x 3.9 it already overlaps the wall, which counts
        // only if it moves further in.
        var hits = arena.Physics.Sweep(Fixed.Ratio(2, 10), Tenths(x, y, z), Tenths(moveX, moveY, moveZ), -1).AsSpan().ToArray();
        Assert.True(expected == Described(hits), $"{way}: {Described(hits)}");
    }

    [Fact]
    public void The_ground_below_a_walker_is_exactly_as_high_as_the_ground()
    {
        using var arena = new Arena(Place);
        for (var height = 50; height < 100; height++)
        {
            // Sevenths have no exact Fixed value, so a point worked out with any rounding would
            // differ from the start in x or z, or from 0 in height.
            var start = new FixedVec3(Fixed.Ratio(height, 7), Fixed.Ratio(height, 100), -3);
            var hit = Assert.Single(arena.Physics.Sweep(Fixed.Ratio(1, 10), start, -FixedVec3.Up, 1 << Arena.Ground).AsSpan().ToArray());
            Assert.Equal(start with { Y = 0 }, hit.Point);
        }
    }

    [Fact]
    public void A_beam_gets_off_the_wall_that_mirrors_it()
    {
        using var arena = new Arena(Place);
        for (var z = -50; z < 50; z++)
        {
            var start = new FixedVec3(2, 1, 0);
            var aim = new FixedVec3(3, 0, Fixed.Ratio(z, 7));
            var hit = Assert.Single(arena.Physics.Line(start, start + aim, 1 << Arena.Wall).AsSpan().ToArray());
            Assert.Equal(new FixedVec3(-1, 0, 0), hit.Normal);
            // The mirrored beam starts at the hit point itself, which is rounded and may not lie
            // exactly on the face. It must still leave without meeting the wall again.
            Assert.Equal(0, arena.Physics.Line(hit.Point, hit.Point + new FixedVec3(-aim.X, 0, aim.Z), 1 << Arena.Wall).Count);
        }
    }

    /// <summary>
    /// Names the layer and x of each hit in whole tenths, rounded, so the theories allow small
    /// errors in x and do not look at y or z.
    /// </summary>
    private static string Described(PhysicsHit[] hits) =>
        string.Join(", ", hits.Select(hit => $"{Arena.Layers.NameOf(hit.Layer)} {(int)Fixed.Round(hit.Point.X * 10)}"));

    private static FixedVec3 Tenths(int x, int y, int z) => new(Fixed.Ratio(x, 10), Fixed.Ratio(y, 10), Fixed.Ratio(z, 10));
}
