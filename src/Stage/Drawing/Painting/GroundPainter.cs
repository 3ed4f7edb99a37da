using Raylib_cs;

namespace Cairnfall.Stage;

/// The ground of every module in sight, and its grass.
internal sealed unsafe class GroundPainter(ShapeStore shapes) : IDisposable
{
    private readonly Dictionary<GroundRenderer, Carpet> carpets = [];
    private readonly List<GroundRenderer> gone = [];

    /// Share of the grass that is drawn.
    public float Thickness { get; set; } = 1;

    public void Draw(ShaderProgram ground, ShaderProgram grass, DrawList list, FrameView view)
    {
        foreach (var renderer in list.Grounds)
        {
            if (renderer.Picture is null)
                continue;
            if (!carpets.TryGetValue(renderer, out var carpet))
                carpets[renderer] = carpet = new Carpet(renderer);
            carpet.Follow();
            ground.Use();
            carpet.Tell(ground);
            shapes.Get(Square.Shape).Draw();
        }
        Rlgl.DisableBackfaceCulling();
        foreach (var renderer in list.Grounds)
        {
            if (renderer.Picture is null || renderer.Plan.Tuft is not { } tuft || !shapes.Has(tuft))
                continue;
            grass.Use();
            carpets[renderer].Tell(grass);
            carpets[renderer].DrawTufts(shapes.Get(tuft), view, Thickness);
        }
        Rlgl.EnableBackfaceCulling();
        Forget();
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
