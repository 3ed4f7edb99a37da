using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>Draws the world for every enabled camera: shadows first, then from the ground up.</summary>
internal sealed class WorldPainter : IDisposable
{
    /// <summary>The outline is 2 pixels wide at a height of 720 pixels and scales with the height.</summary>
    private const float OutlineWidth = 2 / 720f;

    /// <summary>The least opacity with which a model casts a shadow.</summary>
    private const float ThinnestShadow = 0.5f;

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
    private readonly FindablePainter findable;
    private readonly RibbonPainter ribbons = new();
    private readonly SignPainter signs = new();
    private readonly Func<Model, bool>
        shading = model => model.CastsShadow, airy = model => model is { CastsShadow: false, IsInlay: false },
        inlaid = model => model.IsInlay, outlinedShading, outlinedAiry;

    /// <summary>`quality` is that of the meshes. A painter of close-ups lights with the two nearest lamps only.</summary>
    public WorldPainter(PaintLevel level, int quality, bool isCloseUp = false)
    {
        this.level = level;
        outlinedShading = model => shading(model) && IsOutlined(model);
        outlinedAiry = model => airy(model) && IsOutlined(model);
        programs = new Programs(view, level.ShadowSize == 0 ? 0 : level.HasSoftShadows ? 2 : 1, hasTwoLamps: isCloseUp);
        shadows = level.ShadowSize > 0 ? new ShadowMap(level.ShadowSize, level.ShadowReach) : null;
        shapes = new ShapeStore(quality);
        ground = new GroundPainter(shapes) { Thickness = level.Grass };
        things = new ThingPainter(shapes) { ShadowMargin = shadows is null ? 0 : 3 };
        figures = new FigurePainter(shapes);
        marks = new MarkPainter(shapes);
        blobs = new BlobPainter(shapes);
        findable = new FindablePainter(programs, figures, marks);
    }

    /// <summary>The ground in sight is painted, and everything on it is sculpted.</summary>
    public bool IsWhole => ground.IsWhole && shapes.HadAll;

    public void Draw(DrawList list, CameraView camera, RenderTarget target)
    {
        shapes.NextFrame();
        view.Look(camera, list, target.Size);
        things.Gather(list, view);
        figures.Gather(list, view);
        ground.Gather(list, view);
        marks.Gather(list, view);
        DrawShadows(list);

        target.Begin(camera.KeepsBackground ? null : camera.Picture is null ? view.Light.Far : Color.Clear);
        programs.TellAll();
        Rlgl.EnableDepthTest();
        Rlgl.SetCullFace(Gl.Front);
        Rlgl.DisableColorBlend();
        RenderTarget.KeepAlpha();
        // PERF: inlays come first, so that the ground below them is not shaded.
        if (ground.IsInSight)
        {
            programs.Inlays.Use();
            things.Solid.Draw(programs.Inlays, inlaid);
        }
        ground.Draw(programs, view);
        DrawFlat(list);
        var outline = OutlineSize();
        DrawFigures(FigurePass.Plain, outline);
        var hasFindable = figures.Has(FigurePass.Findable);
        if (hasFindable)
            findable.MarkBehindFigures();
        DrawThings(shading);
        DrawThingOutlines(outline, outlinedShading);
        // Particles and shells cast no shadow. They come later, so that they do not count as hiding a figure.
        if (hasFindable)
            findable.MarkBehindThings();
        DrawFigures(FigurePass.Findable, outline);
        DrawThings(airy);
        DrawThingOutlines(outline, outlinedAiry);
        DrawTranslucentDepth();
        DrawAir(list);
        if (hasFindable)
        {
            findable.DrawThroughAir(outline);
            findable.DrawHidden();
        }
        Rlgl.SetCullFace(Gl.Back);
        Rlgl.DisableDepthTest();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    /// <summary>Presents the render target, then draws the texts at the window's resolution.</summary>
    public void Show(DrawList list, RenderTarget target, int width, int height)
    {
        target.Show(programs.Present, width, height);
        signs.Draw(list, view);
        Rlgl.DisableShader();
    }

    /// <summary>Unloads all meshes; those that are drawn again are uploaded again.</summary>
    public void ForgetShapes() => shapes.Dispose();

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
        Rlgl.SetCullFace(Gl.Front);
        UseForDepth(programs.ThingDepth, view.SunProjection, ThinnestShadow);
        things.Solid.Draw(programs.ThingDepth, shading);
        things.Translucent.Draw(programs.ThingDepth, shading);
        UseForDepth(programs.FigureDepth, view.SunProjection, ThinnestShadow);
        figures.Draw(programs.FigureDepth, FigurePass.All);
        ShadowMap.End();
    }

    /// <summary>Draws the flat layers: over the grass, under all other geometry.</summary>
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
        if (marks.IsInSight)
        {
            programs.Marks.Use();
            marks.Draw(programs.Marks);
        }
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthTest();
        Rlgl.DisableColorBlend();
    }

    /// <summary>The outline's width as a share of half the picture's width and height.</summary>
    private Vector2 OutlineSize()
    {
        var share = view.Camera.Picture is { } picture
            ? (picture.Outline ?? OutlineWidth * Stage.Show.Canvases.ScreenSize.Y) / picture.Size.Y
            : OutlineWidth;
        return share * new Vector2(view.Size.Y / view.Size.X, 1) * 2;
    }

    private void DrawFigures(FigurePass chosen, Vector2 outline)
    {
        programs.Figures.UseForBodies();
        figures.Draw(programs.Figures, chosen);
        programs.FigureHulls.UseForHulls(outline);
        figures.Draw(programs.FigureHulls, chosen);
    }

    private void DrawThings(Func<Model, bool> chosen)
    {
        programs.Things.UseForBodies();
        things.Solid.Draw(programs.Things, chosen);
    }

    private bool IsOutlined(Model model) => level.OutlinesThings ? model.HasOutline : model.StandsOut;

    private void DrawThingOutlines(Vector2 outline, Func<Model, bool> chosen)
    {
        programs.ThingHulls.UseForHulls(outline * 0.8f);
        things.Solid.Draw(programs.ThingHulls, chosen);
    }

    /// <summary>A translucent body shows only its nearest surface, not the limbs behind it.</summary>
    private void DrawTranslucentDepth()
    {
        Rlgl.ColorMask(false, false, false, false);
        UseForDepth(programs.FigureDepth, view.ViewProjection, thinnest: 0);
        figures.Draw(programs.FigureDepth, FigurePass.Translucent);
        UseForDepth(programs.ThingDepth, view.ViewProjection, thinnest: 0);
        things.Translucent.Draw(programs.ThingDepth, shading);
        Rlgl.ColorMask(true, true, true, true);
    }

    /// <summary>Everything blended, unsorted: bodies, then particles and shells, then ribbons.</summary>
    private void DrawAir(DrawList list)
    {
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthMask();
        programs.Figures.Use();
        figures.Draw(programs.Figures, FigurePass.Translucent);
        programs.Things.Use();
        things.Translucent.Draw(programs.Things, shading);
        things.Translucent.Draw(programs.Things, airy);
        Rlgl.DisableBackfaceCulling();
        ribbons.Draw(programs, list, view);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
    }

    private static void UseForDepth(ShaderProgram program, Matrix4x4 projection, float thinnest)
    {
        program.Use();
        program.Set("thinnest", thinnest);
        program.Set("viewProjection", projection);
    }
}
