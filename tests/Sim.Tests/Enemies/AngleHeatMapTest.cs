/*
 * Checks how AngleHeatMap spreads a danger over its ring of cells and which ways it then calls
 * safest. The ring has 30 cells of 12 degrees, so 84 degrees is cell 7 and -96 is cell 22. With
 * builds the map for both tests, each danger with the same strength.
 */
namespace Cairnfall.Sim.Tests.Enemies;

public class AngleHeatMapTest
{
    /// <summary>Angles are positive toward -x. An angle of -5 is rounded to cell 30, which is cell 0.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(-5, 0)]
    [InlineData(84, 7)]
    [InlineData(-96, 22)]
    public void A_danger_heats_seven_cells_around_its_direction(int angle, int middle)
    {
        var map = With(angle);
        // Nine cells are read, so that the cold one on either side is checked too. Adding 30
        // before the remainder wraps negative cells: for a middle of 0 they run from 26 through 29
        // to 4.
        var eighths = Enumerable.Range(middle - 4, 9).Select(cell => (int)(map.heatMap[(cell + 30) % 30].value * 8));
        Assert.Equal([0, 1, 2, 3, 4, 3, 2, 1, 0], eighths);
    }

    /// <summary>
    /// A danger at 0 heats cells 27 to 3. Walking at 170, the way back is 350, in hot cell 29; the
    /// nearest cold cell is 26, or 312 degrees. The escape counts up from cell 0 and stops at cell
    /// 4, or 48 degrees. With 60 added, cells 2 to 8 are hot as well, which moves it to cell 9, or
    /// 108.
    /// </summary>
    [Theory]
    [InlineData(0, new int[0], 180, 0)]
    [InlineData(-60, new int[0], 120, 0)]
    [InlineData(0, new[] { 180 }, 132, 0)]
    [InlineData(170, new[] { 0 }, 312, 48)]
    [InlineData(0, new[] { 0, 60 }, 180, 108)]
    public void A_dash_turns_back_where_it_is_safe_and_an_escape_takes_the_first_safe_way(int walk, int[] dangers, int dash, int escape)
    {
        var map = With(dangers);
        Assert.Equal(dash, map.FindTheSafestAngle(walk));
        Assert.Equal(InputData.AngleWithSignToDirection(escape), map.FindTheSafestDirection());
    }

    private static AngleHeatMap With(params int[] angles)
    {
        var map = default(AngleHeatMap);
        // The map has to be initialized before the first danger goes in.
        map.InitializeMap();
        foreach (var way in angles.Select(angle => InputData.AngleWithSignToDirection(angle)))
            map.AddDangerInfo(way.X, way.Y, 90, Fixed.Half);
        return map;
    }
}
