using System.Numerics;
using Cairnfall.App;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

internal static class Pages
{
    private static GroundRenderer? ground;

    public static bool IsReady => ground is null || ground.IsPainted;

    public static void Open(string page)
    {
        var rig = new SceneObject("Camera") { Position = default };
        var camera = rig.Add(new CameraView { FieldOfView = 15 });
        Look(rig, new Vector3(0, 0.6f, 0), 52, 57);
        new SceneObject("Sun").Add(new Sunlight(new Daylight()));
        ground = new SceneObject("Ground") { Position = new Vector3(0, 0, -14) }.Add(new GroundRenderer(Meadow()));
        var figures = new[] { (Warrior.Model, Warrior.Motions), (Skeleton.Model, Skeleton.Motions) };
        for (var i = 0; i < 8; i++)
        {
            var (model, motions) = figures[i % 2];
            var figure = new SceneObject(model.Name) { Position = new Vector3(i * 2.4f - 8.4f, 0, 0), Rotation = Angles.Euler(0, 180 + i * 20, 0) };
            figure.Add(new SkinnedRenderer(model));
            var animator = figure.Add(new Animator(motions));
            animator.SetBool("Moving", i > 3);
        }
        if (page == "near")
            Look(rig, new Vector3(-5, 0.8f, 0), 35, 20);
        _ = camera;
    }

    public static void Begin() { }

    private static void Look(SceneObject rig, Vector3 at, float down, float distance)
    {
        rig.Rotation = Angles.Euler(down, 0, 0);
        rig.Position = at - rig.Forward * distance;
    }

    private static GroundPlan Meadow()
    {
        const int columns = 16, rows = 14;
        var cells = new GroundKind[columns * rows];
        for (var x = 0; x < columns; x++)
            cells[(x < 9 ? 6 : 7) * columns + x] = cells[(x < 7 ? 5 : 6) * columns + x] = GroundKind.Path;
        return new GroundPlan { Columns = columns, Rows = rows, Cells = cells, Seed = 3 };
    }
}
