using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Match;

/// A module's scenery neither blocks nor hides the walkable ground.
public sealed class SceneryTests
{
    private const float Knee = 0.5f, Chest = 1.1f;

    /// What a unit of height hides of the ground behind it, seen from 52 degrees.
    private const float Hidden = 0.78f;

    /// Leaves may hang over a border so far, in units.
    private const float Overhang = 0.3f;

    [Theory]
    [InlineData("start-landing")]
    [InlineData("bridge-planks")]
    [InlineData("practice")]
    [InlineData("std-fallen-orchard")]
    [InlineData("std-shield-wall")]
    [InlineData("std-stepping-ford")]
    [InlineData("tut-first-steps")]
    public void Nothing_stands_in_the_way_or_hides_a_hero(string module)
    {
        using var show = new Show();
        var root = new SceneObject(module);
        var plan = SimulationAssets.Find<MapModuleConfig>("modules/" + module)!.Plan!;
        var bed = new ModuleBed(plan, new ChainPlace(module, 0, IsLast: true), root);
        ModuleHedges.Plant(bed);
        ModuleLitter.Sow(bed);
        ModuleLanding.Build(bed);
        bed.ShowSown();

        Assert.NotEmpty(root.Children);
        Assert.Empty(Places(root).Where(at => at.Point.Y > Knee && IsWay(plan, at.Point)).Select(at => at.Name).Distinct());
        Assert.Empty(Places(root).Where(at => at.Point.Y > Chest && IsWay(plan, at.Point + new Vector3(0, 0, at.Point.Y * Hidden)))
            .Select(at => at.Name).Distinct());
    }

    private static IEnumerable<(string Name, Vector3 Point)> Places(SceneObject root)
    {
        foreach (var thing in root.Children)
        {
            var (model, copies) = thing.Get<MeshRenderer>() is { } one ? (one.Model, [Matrix4x4.Identity])
                : thing.Get<Scatter>() is { } many ? (many.Model, many.Places) : (null, []);
            foreach (var copy in copies)
            {
                foreach (var corner in model!.At(1).Vertices)
                    yield return (model.Name, Vector3.Transform(corner.Position, copy * thing.World));
            }
        }
    }

    private static bool IsWay(ModulePlan plan, Vector3 at)
        => IsWalkable(plan, at.X - Overhang, at.Z - Overhang) && IsWalkable(plan, at.X + Overhang, at.Z - Overhang)
            && IsWalkable(plan, at.X - Overhang, at.Z + Overhang) && IsWalkable(plan, at.X + Overhang, at.Z + Overhang);

    private static bool IsWalkable(ModulePlan plan, float x, float z)
    {
        var (column, row) = ((int)MathF.Floor((x + plan.Columns) / 2), (int)MathF.Floor(z / 2));
        return column >= 0 && column < plan.Columns && row >= 0 && row < plan.Rows && plan[column, row] < CellKind.Water;
    }
}
