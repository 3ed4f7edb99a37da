/*
 * Checks the path search of the navigation mesh against an independent, slow search written here
 * in floating point. Random yards are drawn from numbered seeds; for pairs of places in them the
 * outcome, length and legs of the found way must agree with Shortest, which relies on IsFree,
 * which in turn relies on Overlap. A second test builds two islands by hand, joins them with
 * links, and checks corners, region masks, a short buffer and a walker that really makes the trip.
 */
namespace Cairnfall.Engine.Tests;

public class PathsTest
{
    /// <summary>Compares with a plain search over all corners that see each other, in random yards.</summary>
    [Fact]
    public void Ways_are_the_shortest_there_are()
    {
        var corners = new FixedVec3[64];
        for (var seed = 0; seed < 150; seed++)
        {
            // The seed fixes both the yard and the places, so a failing round can be repeated
            // alone. Sizes run from 6 to 10 cells, solid shares from 15 to 35 percent.
            var random = new Random(seed);
            using var yard = RandomYard(random, 6 + seed % 5, 15 + seed % 3 * 10);
            var free = yard.Mesh.Triangles;
            // A yard may come out with no ground at all, and then there is no triangle to draw a
            // place from.
            if (free.Length == 0)
                continue;
            for (var i = 0; i < 4; i++)
            {
                var (from, to) = (free[random.Next(free.Length)].Center, free[random.Next(free.Length)].Center);
                var result = yard.Mesh.FindPath(from, to, NavRegions.All, corners, out var count);
                // Infinity stands for unreachable, so the next assertion compares reachability
                // before lengths are looked at.
                var length = Shortest(yard, from, to);
                Assert.Equal(double.IsFinite(length), result == PathResult.Found);
                Assert.Equal(result, yard.Mesh.FindPath(from, to, NavRegions.All));
                Assert.Equal(IsFree(yard, Of(from), Of(to)), yard.Mesh.IsStraight(from.XZ, to.XZ));
                if (result != PathResult.Found)
                    continue;
                // The corners hold the end but not the start, so the start is put in front to get
                // the first leg as well.
                var way = corners[..count].Prepend(from).Select(Of).ToArray();
                Assert.Equal(length, way.Zip(way.Skip(1), Distance).Sum(), 0.01);
                Assert.All(way.Zip(way.Skip(1)), leg => Assert.True(IsFree(yard, leg.First, leg.Second)));
            }
        }
    }

    [Fact]
    public void Links_lead_from_island_to_island_in_both_directions_and_are_open_to_everybody()
    {
        using var yard = new Yard("#####\n#b..#\n#..d#\n#####\n#c..#\n#..a#\n#####");
        var mesh = yard.Mesh;
        Link(mesh, yard['c'], yard['d']);
        // The islands lie on either side of the wall around z = 7: a and c get mask 2, b and d
        // mask 4. A search with 6 may use both.
        for (var i = 0; i < mesh.Triangles.Length; i++)
            mesh.Triangles[i].RegionMask = mesh.Triangles[i].Center.Z < 7 ? 2 : 4;

        var corners = new FixedVec3[8];
        Assert.Equal(PathResult.Found, mesh.FindPath(yard['a'], yard['b'], 6, corners, out var count));
        Assert.Equal([yard['c'], yard['d'], yard['b']], corners[..count]);
        Assert.Equal(PathResult.Found, mesh.FindPath(yard['b'], yard['a'], 6, corners, out count));
        Assert.Equal([yard['d'], yard['c'], yard['a']], corners[..count]);
        // With room for two corners the search still fills in the beginning of the way and reports
        // a count of 2.
        Assert.Equal(PathResult.TooLong, mesh.FindPath(yard['a'], yard['b'], 6, corners.AsSpan(0, 2), out count));
        Assert.Equal([yard['c'], yard['d']], corners[..count]);

        // Mask 2 shuts out the island of b, mask 4 that of a, which tells a bad end from a bad
        // start.
        Assert.Equal(PathResult.BadEnd, mesh.FindPath(yard['a'], yard['b'], 2));
        Assert.Equal(PathResult.BadStart, mesh.FindPath(yard['a'], yard['b'], 4));

        var walker = yard.Walker(yard['a']);
        yard.Path(walker).SetTarget(yard['b']);
        for (var ticks = 0; yard.Tick(); ticks++)
            Assert.True(ticks < 300);
        Assert.True(FixedVec3.Distance(yard.Position(walker), yard['b']) < Fixed.Half);
    }

    private static void Link(SimNavMesh mesh, FixedVec3 a, FixedVec3 b)
    {
        foreach (var (start, end) in (ReadOnlySpan<(FixedVec3, FixedVec3)>)[(a, b), (b, a)])
        {
            // The index is taken before the link is appended, so it is that of the new link. The
            // assignment replaces the triangle's earlier links, so two links must not start in the
            // same triangle.
            mesh.Triangles[mesh.TriangleAt(start, NavRegions.All)].Links = [mesh.Links.Length];
            mesh.Links = [.. mesh.Links, new NavLink(start, end, mesh.TriangleAt(end, NavRegions.All), NavLink.NoOverride, 0, "GO")];
        }
    }

    private static Yard RandomYard(Random random, int size, int percent)
    {
        // The query is lazy and draws random signs while it runs; Join runs it once, row by row.
        // Running it again would give another picture.
        var picture = Enumerable.Range(0, size).Select(row => string.Concat(Enumerable.Range(0, size).Select(column => Sign(column, row))));
        return new Yard(string.Join('\n', picture));

        char Sign(int column, int row)
        {
            // The border is solid without a draw, which keeps the ground enclosed.
            if (column == 0 || row == 0 || column == size - 1 || row == size - 1 || random.Next(100) < percent)
                return '#';
            return random.Next(12) == 0 ? 'o' : '.';
        }
    }

    private static (double X, double Z) Of(FixedVec3 place) => (place.X.Raw / 65536.0, place.Z.Raw / 65536.0);

    private static double Distance((double X, double Z) a, (double X, double Z) b) =>
        Math.Sqrt((a.X - b.X) * (a.X - b.X) + (a.Z - b.Z) * (a.Z - b.Z));

    /// <summary>
    /// Dijkstra's search without a queue. Shortest ways among straight-edged obstacles bend at
    /// their corners, so the mesh vertices with both ends are enough places to try.
    /// </summary>
    private static double Shortest(Yard yard, FixedVec3 from, FixedVec3 to)
    {
        var places = yard.Mesh.Vertices.Select(vertex => vertex.Point).Append(from).Append(to).Select(Of).Distinct().ToArray();
        // The start costs 0 and the rest infinity; a place that is never reached keeps infinity,
        // since infinity plus a distance is not less than infinity.
        var ways = places.Select(place => place == Of(from) ? 0 : double.PositiveInfinity).ToArray();
        var open = Enumerable.Range(0, places.Length).ToList();
        while (open.Count > 0)
        {
            var near = open.MinBy(i => ways[i]);
            open.Remove(near);
            foreach (var i in open)
            {
                var way = ways[near] + Distance(places[near], places[i]);
                // The cheap comparison comes first, so that the walk over all cells in IsFree is
                // made just for ways that would be an improvement.
                if (way < ways[i] && IsFree(yard, places[near], places[i]))
                    ways[i] = way;
            }
        }
        return ways[Array.IndexOf(places, Of(to))];
    }

    /// <summary>No solid thing, with the space around it, lies in the way; a hair of contact is allowed.</summary>
    private static bool IsFree(Yard yard, (double X, double Z) a, (double X, double Z) b)
    {
        var cells = yard.Cells;
        for (var i = 0; i < cells.Length; i++)
        {
            // A post reaches 0.6, so it blocks a square of 1.399 to each side of its middle. The
            // 0.001 taken off is the hair of contact.
            var reach = cells[i].ReachX.Raw / 65536.0 + 0.8 - 0.001;
            // Same middles as in Yard: with 5 columns, cell 7 is column 2 of row 1 and lies at x =
            // 0, z = 3.
            var (x, z) = (i % yard.Columns * 2 + 1 - yard.Columns, i / yard.Columns * 2 + 1);
            var (enterX, leaveX) = Overlap(a.X, b.X, x - reach, x + reach);
            var (enterZ, leaveZ) = Overlap(a.Z, b.Z, z - reach, z + reach);
            // The way crosses the square when the stretches for x and z have a common part of more
            // than a point.
            if (!cells[i].IsFree && Math.Max(enterX, enterZ) < Math.Min(leaveX, leaveZ))
                return false;
        }
        return true;
    }

    /// <summary>The part of a way, 0 to 1, on which one of its coordinates lies between two bounds.</summary>
    private static (double Enter, double Leave) Overlap(double from, double to, double low, double high)
    {
        // Without movement along this axis the division below would be by zero. The way is inside
        // throughout, or gets the empty stretch from 1 to 0.
        if (from == to)
            return from > low && from < high ? (0, 1) : (1, 0);
        // From 0 to 4 with bounds 1 and 3 this gives 0.25 to 0.75. Going backward swaps the two,
        // hence Min and Max below.
        var (first, second) = ((low - from) / (to - from), (high - from) / (to - from));
        return (Math.Max(0, Math.Min(first, second)), Math.Min(1, Math.Max(first, second)));
    }
}
