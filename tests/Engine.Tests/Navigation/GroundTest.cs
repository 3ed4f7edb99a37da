/*
 * Checks the walkable mesh that is built from small text pictures. Yard turns each character into
 * a cell of 2 by 2 units, with x centred on zero and z growing downwards from the first row. The
 * tests compare the mesh with a direct calculation on the cells, then query closest and random
 * points by radius and region. Mark assigns the regions and so has to run before the queries that
 * depend on them.
 */
namespace Cairnfall.Engine.Tests;

public class GroundTest
{
    /// <summary>Compares the ground with its rule at every point: 0.8 units clear of everything solid, up to the picture's edge.</summary>
    [Fact]
    public void The_ground_keeps_clear_of_solid_things_and_is_open_at_doorways()
    {
        using var yard = new Yard("""
            ####..####
            #........#
            #..o.....#
            #....##..#
            #.o...#..#
            #........#
            ####..####
            """);
        var cells = yard.Cells;
        // Raw 65536 is one unit, so the step is about 0.15. It does not divide the cell size, so
        // the points fall at different offsets within the cells.
        for (var x = -10 * 65536; x < 10 * 65536; x += 9973)
        {
            for (var z = 0; z < 14 * 65536; z += 9973)
            {
                var point = new FixedVec3(Fixed.FromRaw(x), 0, Fixed.FromRaw(z));
                Assert.Equal(IsClear(cells, yard.Columns, point), yard.Mesh.Contains(point, NavRegions.All));
            }
        }
        var (entrance, exit) = (new FixedVec3(1, 0, 0), new FixedVec3(1, 0, 14));
        Assert.NotEqual(yard.Mesh.TriangleAt(entrance, NavRegions.All), yard.Mesh.TriangleAt(exit, NavRegions.All));
        // The doorway lies on the picture's edge at z = 14. The ground ends there, but no border
        // may close it.
        Assert.DoesNotContain(yard.Mesh.Borders, border => border.Start.Z == border.End.Z && border.Start.Z == 14);
    }

    private static bool IsClear(NavCell[] cells, int columns, FixedVec3 point)
    {
        for (var i = 0; i < cells.Length; i++)
        {
            // With 10 columns, cell 12 is column 2 of row 1, so its middle is at x = 2 * 2 + 1 -
            // 10 = -5 and z = 3.
            var middle = new FixedVec3(i % columns * 2 + 1 - columns, 0, i / columns * 2 + 1);
            // The comparison is strict, so a point exactly at the clearance counts as clear.
            if (!cells[i].IsFree && Fixed.Abs(point.X - middle.X) < cells[i].ReachX + NavMeshBuilder.Clearance
                && Fixed.Abs(point.Z - middle.Z) < cells[i].ReachZ + NavMeshBuilder.Clearance)
                return false;
        }
        return true;
    }

    [Theory]
    [InlineData(0, 3, 2, true)] // on the ground
    [InlineData(-150, 3, 2, true)] // beside a wall, where bodies fit and the ground does not reach
    [InlineData(-700, 3, 2, false)] // 4.8 units off
    [InlineData(0, 3, 4, false)] // no such region here
    [InlineData(-1000000, 3, 2, false)] // where parked enemies stand
    public void The_closest_point_lies_within_radius_and_regions(int hundredths, int radius, long mask, bool isFound)
    {
        using var yard = new Yard("####\n#..#\n#..#\n####");
        Mark(yard.Mesh, triangle => 2);
        var place = new FixedVec3(Fixed.Ratio(hundredths, 100), 0, 4);
        Assert.Equal(isFound, yard.Mesh.TryGetClosest(place, radius, mask, out var point));
        // Left of the ground the closest point lies on its left edge, so x = -1.5 becomes -2 + 0.8
        // = -1.2. A place on the ground is returned with its own x.
        if (isFound)
            Assert.Equal(Fixed.Max(place.X, -2 + NavMeshBuilder.Clearance), point.X);
        // A mesh that was never built has no triangles and must answer false.
        Assert.False(new SimNavMesh().TryGetClosest(place, radius, mask, out _));
    }

    [Fact]
    public void Random_points_lie_within_radius_and_regions_and_always_cost_three_draws()
    {
        using var yard = new Yard("########\n#...o..#\n#......#\n#..##..#\n#......#\n########");
        Mark(yard.Mesh, triangle => yard.Mesh.Triangles[triangle].Center.Z < 6 ? 2 : 4);
        // Both generators start from the same seed. The counter makes exactly three draws per
        // pass, so it shows whether a search took more or fewer.
        var (random, counter) = (new SimRandom(5), new SimRandom(5));
        var found = 0;
        for (var i = 0; i < 3000; i++)
        {
            // Centres reach beyond the yard on all sides, and radii run from 0 to 3.9, so many
            // searches find nothing.
            var center = new FixedVec3(i % 25 - 12, 0, i % 17 - 2);
            var radius = Fixed.Ratio(i % 40, 10);
            // Rotates through all regions, region 2 and region 4.
            var mask = i % 3 == 0 ? NavRegions.All : i % 3 * 2;
            for (var draw = 0; draw < 3; draw++)
                counter.Next();
            if (yard.Mesh.TryGetRandom(center, radius, ref random, mask, out var point))
            {
                found++;
                Assert.True(yard.Mesh.Contains(point, mask));
                Assert.True(FixedVec3.Distance(center, point) <= radius);
            }
            // Checked after failed searches too, so the draws that follow do not depend on whether
            // a point was found.
            Assert.Equal(counter, random);
        }
        // Without this range, a search that never finds anything would pass.
        Assert.InRange(found, 500, 2500);
    }

    private static void Mark(SimNavMesh mesh, Func<int, long> region)
    {
        for (var i = 0; i < mesh.Triangles.Length; i++)
            mesh.Triangles[i].RegionMask = region(i);
    }
}
