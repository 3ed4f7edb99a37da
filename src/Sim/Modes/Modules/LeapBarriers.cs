namespace Cairnfall.Sim;

/// <summary>
/// Keeps leaps and teleports from going round a gate or an altar. The search for a landing place stops only at the layer
/// "BlocksAll", and the hedges and water beside an opening are on other layers. So each such row gets a low, invisible strip on
/// that layer from the opening to both edges of the module.
/// </summary>
internal static class LeapBarriers
{
    /// <summary>Below the height of shots and the beam.</summary>
    private static readonly Fixed Top = Fixed.Ratio(8, 10);

    /// <summary>
    /// Only just below the ground. The search line goes on underground beyond the wanted place; a deep strip would catch it there
    /// and pull a short leap on into the water or hedge in front of the strip.
    /// </summary>
    private static readonly Fixed Bottom = -Fixed.Ratio(1, 100);

    /// <summary>From the middle of a gate or altar to the corner of its two cells.</summary>
    private static readonly FixedVec2 Opening = new(2, 1);

    public static IEnumerable<(FixedVec3 Near, FixedVec3 Far)> Of(ModulePlan plan) =>
        plan.Things.Where(thing => thing.Template is "things/gate" or "things/altar").SelectMany(thing => Beside(plan, thing.Place.XZ));

    private static (FixedVec3 Near, FixedVec3 Far)[] Beside(ModulePlan plan, FixedVec2 middle)
    {
        var near = middle - Opening;
        var far = middle + Opening;
        return
        [
            (new(plan.CornerOf(0, 0).X, Bottom, near.Y), new(near.X, Top, far.Y)),
            (new(far.X, Bottom, near.Y), new(plan.CornerOf(plan.Columns, 0).X, Top, far.Y)),
        ];
    }
}
