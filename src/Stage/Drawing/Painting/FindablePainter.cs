using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>
/// Draws what makes a findable figure, such as the player's own hero, easy to find: a halo around it, and its silhouette where something
/// hides it. WorldPainter calls the steps between its own, because each depends on what is already drawn.
/// </summary>
internal sealed class FindablePainter(Programs programs, FigurePainter figures, MarkPainter marks)
{
    /// <summary>
    /// The widths of the halo and of the dark rim around it, as multiples of the outline's. The rim parts the halo from pale surroundings.
    /// </summary>
    private const float HaloWidth = 2.7f, RimWidth = 3.8f;

    /// <summary>How far in front of a figure something must be to count as hiding it, in units. A flower at its feet does not.</summary>
    private const float HidesFrom = 0.25f;

    /// <summary>Farther in front of a figure than anything in a scene, in units.</summary>
    private const float InFrontOfAll = 20;

    /// <summary>How much of a figure shows through sparks and beams.</summary>
    private const float Thin = 0.7f;

    private static readonly Color Halo = Color.Hex(0xFFFAEB), Rim = Color.Hex(0x1A142E);

    /// <summary>
    /// Marks all pixels of the findable figures, see RenderTarget.MarkOnly. Drawing these figures later removes the marks, except where
    /// another figure hides them. Comes before the things, which hide a figure only from HidesFrom units in front.
    /// </summary>
    public void MarkBehindFigures()
    {
        Rlgl.DisableDepthMask();
        Rlgl.DisableDepthTest();
        DrawMarks(HidesFrom);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
    }

    /// <summary>Comes before the findable figures themselves, which would otherwise count as hiding their own far parts.</summary>
    public void MarkBehindThings()
    {
        Rlgl.DisableDepthMask();
        DrawHiddenMarks();
        Gl.PassHidden();
        DrawMarks(HidesFrom);
        Gl.PassVisible();
        Rlgl.EnableDepthMask();
    }

    /// <summary>
    /// Draws the findable figures once more, translucent and in front of everything, which shows only where sparks, beams and loot cover
    /// them. The depth comes first, so that only a figure's own parts hide each other; the halo comes last.
    /// </summary>
    public void DrawThroughAir(Vector2 outline)
    {
        Rlgl.ColorMask(false, false, false, false);
        DrawSilhouettes(InFrontOfAll);
        DrawNearFigures(programs.NearHulls, outline, Gl.Back);
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.EnableColorBlend();
        RenderTarget.KeepMarks();
        DrawNearFigures(programs.NearFigures, outline, Gl.Front);
        DrawNearFigures(programs.NearHulls, outline, Gl.Back);
        DrawHalo(outline * HaloWidth, Halo, InFrontOfAll - 1);
        DrawHalo(outline * RimWidth, Rim, InFrontOfAll - 2);
    }

    /// <summary>Paints the findable figures where they are still marked. Comes last, when their depth is in front of everything.</summary>
    public void DrawHidden()
    {
        RenderTarget.PaintMarked();
        DrawSilhouettes(InFrontOfAll);
    }

    private void DrawMarks(float nearer)
    {
        RenderTarget.MarkOnly();
        DrawSilhouettes(nearer);
        Rlgl.ColorMask(true, true, true, true);
    }

    private void DrawHalo(Vector2 width, Color color, float nearer)
    {
        programs.Halos.UseForHulls(width);
        programs.Halos.Set("halo", color.AsVector());
        programs.Halos.Set("nearer", nearer);
        figures.Draw(programs.Halos, FigurePass.Findable);
    }

    private void DrawNearFigures(ShaderProgram program, Vector2 outline, int culled)
    {
        program.Use();
        Rlgl.SetCullFace(culled);
        program.Set("outline", outline);
        program.Set("nearer", InFrontOfAll);
        program.Set("thin", Thin);
        figures.Draw(program, FigurePass.Findable);
    }

    private void DrawSilhouettes(float nearer)
    {
        programs.Silhouettes.UseForBodies();
        programs.Silhouettes.Set("nearer", nearer);
        figures.Draw(programs.Silhouettes, FigurePass.Findable);
    }

    private void DrawHiddenMarks()
    {
        Gl.PassHidden();
        Rlgl.EnableColorBlend();
        Rlgl.DisableBackfaceCulling();
        programs.Marks.Use();
        marks.DrawHidden(programs.Marks, HidesFrom);
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        Gl.PassVisible();
    }
}
