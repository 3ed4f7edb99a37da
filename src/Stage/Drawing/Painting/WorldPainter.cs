using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// Draws the world for every enabled camera: shadows first, then from the ground up.
internal sealed class WorldPainter : IDisposable
{
    private const int Front = 0, Back = 1;

    /// The outline is 2 pixels wide at a height of 720 pixels and scales with the height.
    private const float OutlineWidth = 2 / 720f;

    /// In outline widths.
    private const float HaloWidth = 1.9f;

    /// How far in front of a figure something must be to count as hiding it, in units; grass at its feet does not.
    private const float HidesFrom = 0.7f;

    private readonly PaintLevel level;
    private readonly Programs programs;
    private readonly ShadowMap? shadows;
    private readonly ShapeStore shapes;
    private readonly FrameView view = new();
    private readonly GroundPainter ground;
    private readonly ThingPainter things;
    private readonly FigurePainter figures;
    private readonly MarkPainter marks;
    private readonly BlobPainter blobs;
    private readonly RibbonPainter ribbons = new();
    private readonly SignPainter signs = new();
    private readonly Func<Model, bool>
        outlined = model => model.HasOutline, standingOut = model => model.StandsOut,
        shading = model => model.CastsShadow, airy = model => !model.CastsShadow;
    private readonly Func<SkinnedRenderer, bool>
        all = _ => true, plain = figure => figure.Silhouette is null, findable = figure => figure.Silhouette is not null;

    /// A painter of close-ups has the finest meshes at every quality, and lights with the two nearest lamps only.
    public WorldPainter(int quality, bool isCloseUp = false)
    {
        level = PaintLevel.Of(quality);
        programs = new Programs(level.ShadowSize == 0 ? 0 : level.HasSoftShadows ? 2 : 1, hasTwoLamps: isCloseUp);
        shadows = level.ShadowSize > 0 ? new ShadowMap(level.ShadowSize) : null;
        shapes = new ShapeStore(isCloseUp ? StillStore.Quality : quality);
        ground = new GroundPainter(shapes) { Thickness = level.Grass };
        things = new ThingPainter(shapes) { ShadowMargin = shadows is null ? 0 : 3 };
        figures = new FigurePainter(shapes);
        marks = new MarkPainter(shapes);
        blobs = new BlobPainter(shapes);
    }

    /// The render target's size for a window: larger for smooth edges, smaller for speed.
    public Vector2 SizeFor(int width, int height)
    {
        var scale = MathF.Min(level.Fineness, level.MostLines / (float)height);
        return new Vector2(MathF.Round(width * scale), MathF.Round(height * scale));
    }

    public void Draw(DrawList list, CameraView camera, RenderTarget target)
    {
        shapes.NextFrame();
        view.Look(camera, list, target.Size);
        things.Gather(list, view);
        figures.Gather(list, view);
        DrawShadows(list);

        target.Begin(camera.KeepsBackground ? null : camera.Picture is null ? view.Light.Far : Color.Clear);
        programs.TellAll(view);
        Rlgl.EnableDepthTest();
        Rlgl.SetCullFace(Front);
        Rlgl.DisableColorBlend();
        ground.Draw(programs, list, view);
        DrawFlat(list);
        var outline = OutlineSize();
        DrawFigures(plain, outline);
        DrawThings(shading);
        DrawThingOutlines(outline);
        // Particles and shells cast no shadow. They come last, so that no silhouette shows through them.
        DrawHalosAndSilhouettes(outline);
        DrawFigures(findable, outline);
        DrawThings(airy);
        Rlgl.SetCullFace(Back);
        DrawAir(list);
        Rlgl.DisableDepthTest();
    }

    /// Presents the render target, then draws the texts at the window's resolution.
    public void Show(DrawList list, RenderTarget target, int width, int height)
    {
        target.Show(programs.Present, width, height);
        signs.Draw(list, view);
        Rlgl.DisableShader();
    }

    public void Dispose()
    {
        programs.Dispose();
        shadows?.Dispose();
        ground.Dispose();
        things.Dispose();
        blobs.Dispose();
        ribbons.Dispose();
        shapes.Dispose();
    }

    private void DrawShadows(DrawList list)
    {
        if (shadows is null)
            return;
        view.SunProjection = shadows.LookAt(view.Middle, view.ToSun);
        view.ShadowTexture = shadows.Texture;
        shadows.Begin();
        Rlgl.EnableDepthTest();
        Rlgl.SetCullFace(Front);
        Prepare(programs.ThingDepth, view.SunProjection);
        things.Draw(programs.ThingDepth, shading);
        Prepare(programs.FigureDepth, view.SunProjection);
        figures.Draw(programs.FigureDepth, all);
        ShadowMap.End();
    }

    /// Draws the flat layers: over the grass, under all other geometry.
    private void DrawFlat(DrawList list)
    {
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        if (shadows is null)
        {
            programs.Blobs.Use();
            blobs.Draw(programs.Blobs, list, view);
        }
        programs.Marks.Use();
        marks.Draw(programs.Marks, list);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthTest();
        Rlgl.DisableColorBlend();
    }

    /// The outline's width as a share of half the picture's width and height.
    private Vector2 OutlineSize()
    {
        var share = view.Camera.Picture is { } picture
            ? (picture.Outline ?? OutlineWidth * Stage.Show.Canvases.ScreenSize.Y) / picture.Size.Y
            : OutlineWidth;
        return share * new Vector2(view.Size.Y / view.Size.X, 1) * 2;
    }

    private void DrawFigures(Func<SkinnedRenderer, bool> chosen, Vector2 outline)
    {
        UseForBodies(programs.Figures);
        figures.Draw(programs.Figures, chosen);
        UseForHulls(programs.FigureHulls, outline);
        figures.Draw(programs.FigureHulls, chosen);
    }

    private void DrawThings(Func<Model, bool> chosen)
    {
        UseForBodies(programs.Things);
        things.Draw(programs.Things, chosen);
    }

    private void DrawThingOutlines(Vector2 outline)
    {
        UseForHulls(programs.ThingHulls, outline * 0.8f);
        things.Draw(programs.ThingHulls, level.OutlinesThings ? outlined : standingOut);
    }

    /// Comes before the figures themselves, which would otherwise count as hiding their own far parts.
    private void DrawHalosAndSilhouettes(Vector2 outline)
    {
        Rlgl.DisableDepthMask();
        UseForHulls(programs.Halos, outline * HaloWidth);
        programs.Halos.Set("nearer", 0f);
        figures.Draw(programs.Halos, findable);
        // With the silhouette's own faces and depth, so that the halo shows only around it.
        Gl.PassHidden();
        Rlgl.SetCullFace(Front);
        programs.Halos.Set("nearer", HidesFrom);
        figures.Draw(programs.Halos, findable);
        UseForBodies(programs.Silhouettes);
        programs.Silhouettes.Set("nearer", HidesFrom);
        figures.Draw(programs.Silhouettes, findable);
        Gl.PassVisible();
        Rlgl.EnableDepthMask();
    }

    private static void UseForBodies(ShaderProgram program)
    {
        Rlgl.SetCullFace(Front);
        program.Use();
    }

    private static void UseForHulls(ShaderProgram program, Vector2 width)
    {
        Rlgl.SetCullFace(Back);
        program.Use();
        program.Set("outline", width);
    }

    private void DrawAir(DrawList list)
    {
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        programs.Ribbons.Use();
        ribbons.Draw(list, view);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
    }

    private static void Prepare(ShaderProgram program, Matrix4x4 projection)
    {
        program.Use();
        program.Set("viewProjection", projection);
    }
}
