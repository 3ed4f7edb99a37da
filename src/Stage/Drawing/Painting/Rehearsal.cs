using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>
/// A small scene with one of everything that the world's painter can draw. Drivers compile a shader when it is first drawn with,
/// in software for a tenth of a second each; drawing this scene behind a loading screen keeps that out of the game.
/// </summary>
public sealed class Rehearsal : IDisposable
{
    /// <summary>
    /// How often the scene is drawn: the software driver compiles a vertex shader anew for a mesh whose place among the instances changes.
    /// </summary>
    private const int Takes = 7;

    private readonly SceneObject root = new("Rehearsal") { Active = false };
    private readonly DrawList list = new();
    private readonly CameraView camera;
    private readonly Model ball;

    private Rehearsal(int quality, bool hasGround)
    {
        ball = Sculpted(new Model("Ball", static s => s.Ball(1)) { StandsOut = true }, quality);
        var spark = Sculpted(new Model("Spark", static s => s.Ball(1)) { CastsShadow = false }, quality);
        var figure = Sculpted(new Model("Figure", static s => s.Ball(1), new BoneTree("root - 0 0 0")), quality);
        foreach (var alpha in (float[])[1, 0.6f])
        {
            Add(new MeshRenderer(ball), alpha);
            Add(new MeshRenderer(spark), alpha);
            Add(new SkinnedRenderer(figure) { Silhouette = hasGround ? Color.White : null }, alpha).Settle();
        }
        var stand = new SceneObject("Camera", root) { LocalPosition = new(0, 30, 0), LocalRotation = Angles.Euler(90, 0, 0) };
        camera = stand.Add(new CameraView { Tag = "Rehearsal", OrthographicSize = 20, Far = 60 });
        if (!hasGround)
            return;
        Add(new MeshRenderer(Sculpted(new Model("Inlay", static s => s.Ball(1)) { IsInlay = true, CastsShadow = false }, quality)));
        Add(new GroundMark { ShowsThrough = true });
        Add(new LineRenderer { Points = [Vector3.Zero, Vector3.UnitX, Vector3.One, Vector3.UnitZ] });
        AddGround(spark, isAloft: false);
        AddGround(spark, isAloft: true);
    }

    /// <summary>Has the shaders of the world compiled before the next frame. Without a window nothing happens.</summary>
    public static void AskForWorld() => (Show.Current.Screen as DesktopWindow)?.RehearsesWorld = true;

    /// <summary>Has the shaders of close-ups and stills compiled before the next frame. Without a window nothing happens.</summary>
    public static void AskForPictures() => (Show.Current.Screen as DesktopWindow)?.RehearsesPictures = true;

    /// <summary>Leaves a few pixels in the window's corner, which the loading screen covers.</summary>
    internal static void DrawPictures(WorldPainter closeUps, WorldPainter stills, int width, int height)
    {
        using RenderTarget sharp = new(), filtered = new(), still = new();
        var size = new Vector2(3);
        sharp.Fit(size, isFiltered: false);
        filtered.Fit(size);
        still.Fit(size);
        Play(closeUps, filtered, StillStore.Quality, hasGround: false);
        Play(stills, still, StillStore.Quality, hasGround: false);
        var print = still.TakePicture();
        RenderTarget.BackToWindow(width, height);

        var brush = new Brush();
        var corner = new Area(Vector2.Zero, size);
        brush.Lay(new Sheet(Vector3.Zero, Vector3.UnitX, Vector3.UnitY));
        brush.Texture(print, corner, Color.White, greyness: 1);
        foreach (var picture in (uint[])[print.Id, filtered.Picture, sharp.Picture])
            brush.Texture(print with { Id = picture }, corner, Color.White);
        brush.Show(new Vector2(width, height));
        Rlgl.UnloadTexture(print.Id);
    }

    /// <summary>Each take has one more ball, which moves the instances of the other meshes.</summary>
    internal static void Play(WorldPainter painter, RenderTarget target, int quality, bool hasGround)
    {
        using var scene = new Rehearsal(quality, hasGround);
        for (var take = 0; take < Takes; take++)
        {
            painter.Draw(scene.list, scene.camera, target);
            scene.Add(new MeshRenderer(scene.ball));
        }
    }

    public void Dispose() => root.Destroy();

    private static Model Sculpted(Model model, int quality)
    {
        _ = (model.Rough, model.At(quality));
        return model;
    }

    private void AddGround(Model tuft, bool isAloft)
    {
        GroundKind[] cells = [GroundKind.Grass, GroundKind.Grass, GroundKind.Paving, GroundKind.Water];
        var plan = new GroundPlan
        {
            Columns = cells.Length, Rows = 1, Cells = cells, Margin = 0, NearMargin = 0, FarMargin = 2, Tuft = tuft, IsAloft = isAloft,
            Canopy = isAloft ? 0 : 0.5f,
        };
        Add(new GroundRenderer(plan) { Picture = GroundPicture.Paint(plan) });
    }

    private T Add<T>(T drawn, float alpha = 1) where T : Drawn
    {
        drawn.OwnMaterial.Set("_Alpha", alpha);
        list.Add(new SceneObject("Part", root).Add(drawn));
        return drawn;
    }
}
