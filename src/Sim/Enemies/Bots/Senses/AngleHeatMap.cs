using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// <summary>The danger in each direction around a character. Cells are counted from straight ahead, like input angles.</summary>
public partial struct AngleHeatMap
{
    public HeatMapCells heatMap;
    public Fixed degreesPerOneCell;

    /// <summary>No rule uses it.</summary>
    public Fixed vision;

    public const int Resolution = HeatMapCells.Length;

    public void InitializeMap() => degreesPerOneCell = 360 / Resolution;

    public void Clear() => heatMap = default;

    /// <summary>Adds the danger to its direction's cell, and less and less to the neighbours within angleRange degrees in all.</summary>
    public void AddDangerInfo(Fixed dirX, Fixed dirY, Fixed angleRange, Fixed danger)
    {
        var cells = (int)Fixed.Round(angleRange / degreesPerOneCell);
        if (cells == 0)
            SimLog.LogWarning("[AngleHeatMap] Cant save danger information, Cells count = 0");
        if (danger == 0)
        {
            SimLog.LogWarning("[AngleHeatMap] Cant save danger information, Danger = 0");
            return;
        }
        var angle = InputData.DirectionToAngleWithSign(new FixedVec2(dirX, dirY));
        var center = (int)Fixed.Round((angle < 0 ? angle + 360 : angle) / degreesPerOneCell);
        danger = Fixed.Clamp01(danger);
        SetDanger(center, danger);
        var side = (cells + 1) / 2;
        for (var i = 1; i < side; i++)
        {
            SetDanger(center - i, danger * (side - i) / side);
            SetDanger(center + i, danger * (side - i) / side);
        }
    }

    /// <summary>Adds to the cell. The index may be up to one turn below 0, and any number of turns above.</summary>
    public void SetDanger(int index, Fixed danger)
    {
        var cell = (index < 0 ? index + Resolution : index) % Resolution;
        if (cell < 0)
            SimLog.LogError($"[AngleHeatMap] index:{index} maxIndex:{Resolution} i:{cell} danger:{danger}");
        else
            heatMap[cell].value += danger;
    }

    /// <summary>Of the least dangerous cells, the one nearest to the reverse of the movement. In degrees, 0 to 360.</summary>
    public readonly Fixed FindTheSafestAngle(Fixed currentMovementAngle)
    {
        var least = heatMap[FirstSafestCell()].value;
        var (safest, smallestTurn) = (Fixed.Zero, Fixed.MaxValue);
        for (var cell = 0; cell < Resolution; cell++)
        {
            var turn = KelMath.GetAnglesDiff(cell * degreesPerOneCell, currentMovementAngle + 180);
            if (heatMap[cell].value == least && turn < smallestTurn)
                (safest, smallestTurn) = (cell * degreesPerOneCell, turn);
        }
        return safest;
    }

    /// <summary>The direction of the first of the least dangerous cells.</summary>
    public readonly FixedVec2 FindTheSafestDirection() => InputData.AngleWithSignToDirection(FirstSafestCell() * degreesPerOneCell);

    private readonly int FirstSafestCell()
    {
        var safest = 0;
        for (var cell = 1; cell < Resolution; cell++)
        {
            if (heatMap[cell].value < heatMap[safest].value)
                safest = cell;
        }
        return safest;
    }
}

public partial struct HeatMapCell
{
    /// <summary>The sum of all dangers in this direction; it may exceed 1.</summary>
    public Fixed value;
}

[InlineArray(Length)]
public partial struct HeatMapCells
{
    public const int Length = 30;

    private HeatMapCell first;
}
