using Raylib_cs;

namespace Cairnfall.Stage;

/// Draws the ground and the grass of every module in sight.
internal sealed class GroundPainter(ShapeStore shapes) : IDisposable
{
    private readonly Belongings<GroundRenderer, Carpet> carpets = new(ground => new Carpet(ground));

    /// Share of the grass that is drawn.
    public float Thickness { get; set; } = 1;

    public void Draw(Programs programs, DrawList list, FrameView view)
    {
        foreach (var renderer in list.Grounds)
        {
            if (renderer.Picture is null)
                continue;
            var carpet = carpets.Of(renderer);
            carpet.Follow();
            carpet.Spread(renderer.Plan.Has(GroundKind.Paving) ? programs.PavedGround : programs.Ground, renderer.Plan.Everything, shapes);
        }
        DrawWater(programs.Water, list);
        Rlgl.DisableBackfaceCulling();
        foreach (var renderer in list.Grounds)
        {
            if (renderer.Picture is null || renderer.Plan.Tuft is not { } tuft || !shapes.Has(tuft))
                continue;
            programs.Grass.Use();
            carpets.Of(renderer).Tell(programs.Grass);
            carpets.Of(renderer).DrawTufts(shapes.Get(tuft), view, Thickness);
        }
        Rlgl.EnableBackfaceCulling();
        carpets.Clean();
    }

    /// Water lies in the ground's plane and is drawn without depth test, so anything drawn later covers it.
    private void DrawWater(ShaderProgram program, DrawList list)
    {
        Rlgl.DisableDepthTest();
        foreach (var renderer in list.Grounds)
        {
            if (renderer.Picture is not null && renderer.Plan.Around(GroundKind.Water) is { } water)
                carpets.Of(renderer).Spread(program, water, shapes);
        }
        Rlgl.EnableDepthTest();
    }

    public void Dispose() => carpets.Dispose();
}
