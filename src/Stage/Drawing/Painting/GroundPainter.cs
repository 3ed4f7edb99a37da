using Raylib_cs;

namespace Cairnfall.Stage;

/// The ground of every module in sight, and its grass.
internal sealed class GroundPainter(ShapeStore shapes) : IDisposable
{
    private readonly Dictionary<GroundRenderer, Carpet> carpets = [];
    private readonly List<GroundRenderer> gone = [];

    /// Share of the grass that is drawn.
    public float Thickness { get; set; } = 1;

    public void Draw(Programs programs, DrawList list, FrameView view)
    {
        foreach (var renderer in list.Grounds)
        {
            if (renderer.Picture is null)
                continue;
            if (!carpets.TryGetValue(renderer, out var carpet))
                carpets[renderer] = carpet = new Carpet(renderer);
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
            carpets[renderer].Tell(programs.Grass);
            carpets[renderer].DrawTufts(shapes.Get(tuft), view, Thickness);
        }
        Rlgl.EnableBackfaceCulling();
        Forget();
    }

    /// On the same plane as the ground: whoever is drawn later covers it.
    private void DrawWater(ShaderProgram program, DrawList list)
    {
        Rlgl.DisableDepthTest();
        foreach (var renderer in list.Grounds)
        {
            if (renderer.Picture is not null && renderer.Plan.Around(GroundKind.Water) is { } water)
                carpets[renderer].Spread(program, water, shapes);
        }
        Rlgl.EnableDepthTest();
    }

    public void Dispose()
    {
        foreach (var carpet in carpets.Values)
            carpet.Dispose();
        carpets.Clear();
    }

    private void Forget()
    {
        foreach (var renderer in carpets.Keys)
        {
            if (renderer.IsDestroyed)
                gone.Add(renderer);
        }
        foreach (var renderer in gone)
        {
            carpets[renderer].Dispose();
            carpets.Remove(renderer);
        }
        gone.Clear();
    }
}
