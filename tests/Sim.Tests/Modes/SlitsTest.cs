namespace Cairnfall.Sim.Tests.Modes;

/// <summary>Looks at every place of every module into which a blow or a leap can squeeze somebody.</summary>
public class SlitsTest
{
    /// <summary>A path begins on the nearest walkable ground. From behind a fence, a bot or enemy would push against it for ever.</summary>
    [Fact]
    public void From_every_place_the_way_to_the_nearest_ground_is_free()
    {
        var slits = new SortedSet<string>();
        foreach (var module in GameFolder.Assets.All.OfType<MapModuleConfig>())
        {
            using var match = new HeadlessMatch(module.Plan!.Name);
            match.Do(frame => slits.UnionWith(FindSlits(frame, module.Plan)));
        }
        Assert.Empty(slits);
    }

    /// <summary>Names each slit by the module, column and line of its cell, both from 0.</summary>
    private static IEnumerable<string> FindSlits(Frame frame, ModulePlan plan)
    {
        const int stepsInCell = 10;
        var corner = HeadlessMatch.At(frame, 0, plan.CornerOf(0, 0));
        for (var x = 0; x < plan.Columns * stepsInCell; x++)
        {
            for (var z = 0; z < plan.Rows * stepsInCell; z++)
            {
                var place = corner + new FixedVec3(2 * x + 1, 0, 2 * z + 1) / stepsInCell;
                if (IsSlit(frame, place))
                    yield return $"{plan.Name} {x / stepsInCell} {plan.Rows - 1 - z / stepsInCell}";
            }
        }
    }

    private static bool IsSlit(Frame frame, FixedVec3 place)
    {
        var (mesh, mask) = (frame.GetNavMesh()!, LayerUtils.GetNotTeleportableMask(frame));
        var squeezed = SimShape.Cylinder(Fixed.Ratio(3, 10), 1);
        if (mesh.Contains(place, NavMeshHelper.AllMask)
            || frame.Physics.Overlap(squeezed, place, FixedQuat.Identity, mask, QueryFlags.Statics).Count > 0)
            return false;
        var knee = FixedVec3.Up / 4;
        return !mesh.TryGetClosest(place, 2, NavMeshHelper.AllMask, out var ground)
            || frame.Physics.Line(place + knee, ground + knee, mask, QueryFlags.Statics | QueryFlags.FirstOnly).Count > 0;
    }
}
