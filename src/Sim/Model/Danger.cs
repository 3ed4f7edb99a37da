using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// Whoever can, keeps away from it.
public partial struct DangerMarker : IComponent
{
    public Fixed radius;

    /// Layers of those whom it threatens.
    public int mask;

    /// Where a moving danger goes; zero when it stands still.
    public FixedVec3 direction;

    /// From the entity's position to the middle of the danger.
    public FixedVec3 offset;
    public Fixed potentialDamage;
    public Fixed speed;
}

public partial struct DangerSensorComponent : IComponent
{
    public AngleHeatMap angleHeatMap;
    public Fixed vision;

    /// The worst danger in sight, 0 to 1.
    public Fixed dangerFactor;
    public Fixed colliderRadius;
}

/// Danger by direction.
public partial struct AngleHeatMap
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

/// Wakes enemies when a hero walks in for the first time.
public partial struct NpcAggroTrigger : IComponent
{
    /// Of its module at first, of the whole match once it is set up; negative for none.
    public int _triggerId;
    public FrameBool enabled;
}
