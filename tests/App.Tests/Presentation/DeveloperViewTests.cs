using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.App.Services;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

public sealed class DeveloperViewTests() : Arena(more: ["--bot"])
{
    [Fact]
    public void F3_opens_the_bot_s_panel_and_closes_it()
    {
        var panel = BotDebugger.Create();
        Until(() => Show.Scenes.FindAll<EmojiPopUpView>().Count == 2);
        Tap(Key.F3);
        Until(() => panel.Title.Text.Contains("BT name: movement\nBT state: Road > "));
        Until(() => panel.Description.Text.Contains($"\nLeader:{Hero}\n"));
        Tap(Key.F3);
        Until(() => !panel.IsShown);
    }

    [Fact]
    public void F4_draws_the_gizmos_and_some_only_under_the_mouse()
    {
        var gizmos = GizmoCanvas.Create();
        var box = new SceneObject("Box") { LocalPosition = HeroPlace.ToStage() }.Add(new BoxGizmo { Color = new(0.1f, 0.2f, 0.3f, 1) });
        bool IsBoxDrawn() => gizmos.Pen.Triangles.Exists(triangle => triangle.Color == box.Color);
        Show.Devices.MousePosition = Vector2.Zero;
        Tap(Key.F4);
        Until(() => gizmos.Pen.Triangles.Count > 0);
        Assert.False(IsBoxDrawn());

        var seen = CameraView.Main!.ToViewport(box.Object.Position);
        Show.Devices.MousePosition = new Vector2(seen.X, seen.Y) * Show.Canvases.ScreenSize;
        Until(IsBoxDrawn);
        Tap(Key.F4);
        Until(() => gizmos.Pen.Triangles.Count == 0);
    }

    [Fact]
    public void A_grid_rounds_halves_to_the_even_line()
    {
        var ground = new SnapSettings { GridSize = new(2), XZ = true };
        Assert.Equal(new Vector3(4, 5, 4), ground.Calculate(new(3, 5, 5)));
        Assert.Equal(new Vector3(0, 5, 0), ground.Calculate(new(1, 5, -1)));
        Assert.Equal(new Vector3(3, 4.5f, 5), new SnapSettings { GridSize = new(2), Y = true, YOffset = 0.5f }.Calculate(new(3, 5, 5)));
    }

    private static void Tap(Key key)
    {
        Show.Devices.Press(key);
        Show.Devices.Release(key);
    }
}
