using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// How dangerous each direction around a character is.
public struct AngleHeatMap
{
    public HeatMapCells heatMap;
    public Fixed degreesPerOneCell;
    public Fixed vision;
}

public struct HeatMapCell
{
    /// From 0 to 1.
    public Fixed value;
}

[InlineArray(Length)]
public struct HeatMapCells
{
    public const int Length = 30;

    private HeatMapCell first;
}
