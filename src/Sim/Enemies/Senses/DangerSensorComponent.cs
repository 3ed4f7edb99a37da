namespace Cairnfall.Sim;

public struct DangerSensorComponent : IComponent
{
    public AngleHeatMap angleHeatMap;
    public Fixed vision;

    /// The worst danger in sight, 0 to 1.
    public Fixed dangerFactor;
    public Fixed colliderRadius;
}
