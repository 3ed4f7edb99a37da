namespace Cairnfall.Sim;

public partial struct TS_VisibleEnemyOrClosestDestructible
{
    private static readonly Fixed LongestMeleeRange = 3;

    /// Without an aim direction it chooses for itself. The magnet angle is in degrees.
    public TS_VisibleEnemyOrClosestDestructible(
        FixedVec3 position, Fixed range, EntityHandle invokerEntityRef, int mask, FixedVec2 aimDirection, Fixed magnetAngle)
    {
        this.position = position;
        this.range = range;
        this.invokerEntityRef = invokerEntityRef;
        this.mask = mask;
        this.aimDirection = aimDirection;
        this.magnetAngle = magnetAngle;
        isMelee = range <= LongestMeleeRange;
    }
}
