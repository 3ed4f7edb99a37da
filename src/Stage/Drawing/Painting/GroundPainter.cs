using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>Draws the ground and the grass of every module in sight.</summary>
internal sealed class GroundPainter(ShapeStore shapes) : IDisposable
{
    private const int PatternSlot = 5;

    private readonly Belongings<GroundRenderer, Carpet> carpets = new(ground => new Carpet(ground));
    private readonly List<GroundRenderer> seen = [];
    private uint? patterns;

    /// <summary>Share of the grass that is drawn.</summary>
    public float Thickness { get; set; } = 1;

    public bool IsInSight => seen.Count > 0;

    /// <summary>There is ground in sight, and all of it is painted.</summary>
    public bool IsWhole { get; private set; }

    /// <summary>A close-up beside the match sees no ground, and must not compile the shaders for one.</summary>
    public void Gather(DrawList list, FrameView view)
    {
        seen.Clear();
        var unpainted = 0;
        foreach (var renderer in list.Grounds)
        {
            if (!Carpet.IsSeen(renderer, view.Seen))
                continue;
            if (renderer.IsPainted)
                seen.Add(renderer);
            else
                unpainted++;
        }
        IsWhole = IsInSight && unpainted == 0;
    }

    public void Draw(Programs programs, FrameView view)
    {
        foreach (var renderer in seen)
            DrawGround(programs, renderer);
        // PERF: software rendering fills the ground on its other threads while this one prepares the models.
        Gl.Flush();
        Rlgl.DisableBackfaceCulling();
        foreach (var renderer in seen)
        {
            if (renderer.Plan.Tuft is not { } tuft || !shapes.Has(tuft))
                continue;
            programs.Grass.Use();
            programs.Grass.SetTexture("patterns", patterns!.Value, PatternSlot);
            carpets.Of(renderer).Tell(programs.Grass);
            carpets.Of(renderer).DrawTufts(shapes.Get(tuft), view, Thickness);
        }
        Rlgl.EnableBackfaceCulling();
        carpets.Clean();
    }

    /// <summary>Land and water each discard the other's pixels. Sky leaves no depth, so cliffs below the edge are drawn over it.</summary>
    private void DrawGround(Programs programs, GroundRenderer renderer)
    {
        patterns ??= Carpet.Upload(GroundPatterns.Pixels, GroundPatterns.Size, GroundPatterns.Size, tiles: true);
        var carpet = carpets.Of(renderer);
        carpet.Follow();
        var patches = renderer.Picture!.Patches;
        Spread(carpet, renderer.Plan.Canopy > 0 ? programs.Ground : programs.OpenGround, patches.Land);
        Spread(carpet, programs.PavedGround, patches.Paved);
        if (renderer.Plan.IsAloft)
            Rlgl.DisableDepthMask();
        Spread(carpet, renderer.Plan.IsAloft ? programs.Sky : programs.Water, patches.Water);
        Rlgl.EnableDepthMask();
    }

    private void Spread(Carpet carpet, ShaderProgram program, Shape? patch)
    {
        if (patch is null)
            return;
        program.Use();
        program.SetTexture("patterns", patterns!.Value, PatternSlot);
        carpet.Spread(program, shapes.Get(patch));
    }

    public void Dispose()
    {
        carpets.Dispose();
        if (patterns is { } texture)
            Rlgl.UnloadTexture(texture);
    }
}
