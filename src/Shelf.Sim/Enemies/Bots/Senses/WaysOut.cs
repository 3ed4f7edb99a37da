using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Directions for a bot that wants to get away.</summary>
public static class WaysOut
{
    /// <summary>The cells on each side that count toward the space in a direction.</summary>
    private const int Neighbours = 3;

    /// <summary>The first direction in which a cell and its neighbours have the most free space.</summary>
    public static FixedVec2 FindDirectionToMoreSpace(this in WallSensorComponent sensor)
    {
        const int cells = WallSensorComponent.Resolution;
        var (best, most) = (0, Fixed.Zero);
        for (var cell = 0; cell < cells; cell++)
        {
            var sum = Fixed.Zero;
            for (var step = -Neighbours; step <= Neighbours; step++)
                sum += sensor.hits[(cell + step + cells) % cells];
            var space = sum / (2 * Neighbours + 1);
            if (space > most)
                (best, most) = (cell, space);
        }
        return WallSensorComponent.DirectionOf(best);
    }

    /// <summary>Of the least dangerous directions, the one nearest to the reverse of the movement.</summary>
    public static FixedVec2 FindTheSafestDirection(this in AngleHeatMap map, Fixed currentMovementAngle) =>
        InputData.AngleWithSignToDirection(map.FindTheSafestAngle(currentMovementAngle));
}
