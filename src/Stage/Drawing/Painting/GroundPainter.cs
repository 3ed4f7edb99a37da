using Raylib_cs;

namespace Cairnfall.Stage;

/// The ground of every module in sight, and its grass.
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

    /// On the same plane as the ground: whoever is drawn later covers it.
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
