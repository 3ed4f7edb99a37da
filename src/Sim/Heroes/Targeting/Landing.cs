namespace Cairnfall.Sim;

/// <summary>
/// Makes room for a body at a place that TS_SafePositionValidation has found. That place may lie on the very face of an obstacle;
/// a body set down there sticks halfway in it, or is lifted onto it by the ground query and can then walk round a gate.
/// </summary>
public static class Landing
{
    /// <summary>The free space that a landing body needs. A walking hero's middle comes as near to a wall.</summary>
    private static readonly SimShape Room = SimShape.Cylinder(Fixed.Ratio(3, 10), 1);

    private static readonly Fixed Step = Fixed.Ratio(1, 10);

    /// <summary>The free place nearest to the target on the way back to the start, or the start itself.</summary>
    public static FixedVec3 StepClear(Frame frame, FixedVec3 start, FixedVec3 target)
    {
        var way = (start - target).XZ;
        var mask = LayerUtils.GetNotTeleportableMask(frame);
        for (Fixed back = 0; back < way.Length; back += Step)
        {
            var place = target + way.Normalized.OnGround * back;
            if (frame.Physics.Overlap(Room, place, FixedQuat.Identity, mask, QueryFlags.Statics | QueryFlags.Solids).Count == 0)
                return place;
        }
        return start;
    }
}
