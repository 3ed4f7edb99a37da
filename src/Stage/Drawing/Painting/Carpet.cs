/*
 * Uploads a painted ground picture once and keeps its tufts as instances in world space, grouped
 * by strip. The picture must be painted before construction. Follow has to run before DrawTufts,
 * since it fills the instance buffer and the strips that DrawTufts culls and draws. Spread sets
 * the ground's uniforms through Tell and then draws one patch. Dispose frees the texture and the
 * buffer, but leaves the ground alone.
 */
using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>One module's ground on the GPU: its texture and its grass instances.</summary>
internal sealed unsafe class Carpet : IDisposable
{
    private const int Linear = 0x2601, MinFilter = 0x2801, MagFilter = 0x2800;
    private const int Clamped = 0x812F, Repeated = 0x2901, AcrossEdge = 0x2802, AlongEdge = 0x2803;

    /// <summary>How far the last row is continued where no module follows, in units.</summary>
    private const float Beyond = 24;

    private readonly GroundRenderer ground;
    private readonly ulong boardRows;
    private readonly uint picture;
    private readonly InstanceBuffer tufts = new();
    private readonly List<(float Near, int First, int Count)> strips = [];
    /// <summary>
    /// Corner at the last rebuild; null at first, so the first Follow builds the instances.
    /// </summary>
    private Vector3? plantedAt;

    public Carpet(GroundRenderer ground)
    {
        this.ground = ground;
        picture = Upload(ground.Picture!.Pixels, ground.Picture.Width, ground.Picture.Height, tiles: false);
        boardRows = ground.Plan.BoardRows();
    }

    public static uint Upload(byte[] pixels, int width, int height, bool tiles)
    {
        uint texture;
        fixed (byte* first = pixels)
            texture = Rlgl.LoadTexture(first, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(texture, MinFilter, Linear);
        Rlgl.TextureParameters(texture, MagFilter, Linear);
        Rlgl.TextureParameters(texture, AcrossEdge, tiles ? Repeated : Clamped);
        Rlgl.TextureParameters(texture, AlongEdge, tiles ? Repeated : Clamped);
        return texture;
    }

    private Vector3 Corner => CornerOf(ground);

    public static bool IsSeen(GroundRenderer ground, Frustum seen)
    {
        var area = ground.Plan.Everything;
        var half = new Vector3(area.Width, 0, area.Height) / 2;
        // Longer by Beyond at both ends, because the ground's edges may be drawn that far
        // outwards; a tighter box would drop ground that is still in view.
        return seen.SeesBox(CornerOf(ground) + new Vector3(area.Min.X, 0, area.Min.Y) + half, half with { Z = half.Z + Beyond });
    }

    /// <summary>Rebuilds the grass instances if the ground has moved.</summary>
    public void Follow()
    {
        if (plantedAt == Corner)
            return;
        plantedAt = Corner;
        tufts.Clear();
        strips.Clear();
        var toWorld = Matrix4x4.CreateTranslation(Corner);
        for (var i = 0; i < ground.Picture!.Tufts.Length; i++)
        {
            var strip = ground.Picture.Tufts[i];
            // Strip 2 of a ground with Corner.Z 100 and NearMargin 16 starts at 100 - 16 + 8 = 92.
            strips.Add((Corner.Z + ground.Plan.Everything.Min.Y + i * GroundGrowth.StripDepth, tufts.Count, strip.Length));
            foreach (var place in strip)
                tufts.Add(new Instance(place * toWorld, Vector4.One, default));
        }
        tufts.Upload();
    }

    /// <summary>Draws a patch of the ground with the program in use.</summary>
    public void Spread(ShaderProgram program, GpuShape patch)
    {
        Tell(program);
        // Asked at each draw, because a neighbour counts as joined only once it is painted; until
        // then this edge is continued.
        program.Set("beyond", new Vector2(ground.IsJoinedNear ? 0 : Beyond, ground.IsJoinedFar ? 0 : Beyond));
        patch.Draw();
    }

    public void Tell(ShaderProgram program)
    {
        var plan = ground.Plan;
        program.SetTexture("fields", picture, 4);
        program.Set("fieldArea", InWorld(plan.Everything));
        program.Set("height", Corner.Y);
        Tell(program, "grass", plan.Grass);
        Tell(program, "path", plan.Path);
        Tell(program, "paving", plan.Paving);
        // Added to a world x and z, these give the place in the chain: with Begins 40 and Corner.Z
        // 100, z 105 becomes 45.
        program.Set("chain", new Vector2(plan.Aside - ground.Object.Position.X, plan.Begins - Corner.Z));
        program.Set("rows", new Vector3(Corner.Z, plan.CellSize, plan.Rows - 1));
        // An int holds 32 rows, so the mask is split: row 33 is bit 1 of farBoards.
        program.Set("nearBoards", (int)boardRows);
        program.Set("farBoards", (int)(boardRows >> 32));
        program.Set("canopy", plan.Canopy);
        program.Set("leafSway", 0.12f * Vector2.Sin(FrameView.Time * new Vector2(0.7f, 0.5f)));
        Tell(program, "boards", plan.Boards);
        Tell(program, "water", plan.Water);
    }

    public void DrawTufts(GpuShape tuft, FrameView view, float thickness)
    {
        var half = new Vector3(ground.Plan.Width / 2 + ground.Plan.Margin, 0, GroundGrowth.StripDepth / 2);
        foreach (var (near, first, count) in strips)
        {
            // Draws only a prefix of each visible strip: 50 tufts at thickness 0.5 give 25, still
            // spread over the whole strip. A thickness above 1 would run into the next strip's
            // instances.
            if (view.Seen.SeesBox(new Vector3(Corner.X + ground.Plan.Width / 2, Corner.Y, near + half.Z), half))
                tuft.Draw(tufts, first, (int)(count * thickness));
        }
    }

    public void Dispose()
    {
        Rlgl.UnloadTexture(picture);
        tufts.Dispose();
    }

    private static Vector3 CornerOf(GroundRenderer ground) => new(ground.Corner.X, ground.Object.Position.Y, ground.Corner.Y);

    /// <summary>Near corner, then size.</summary>
    private Vector4 InWorld(Area area) => new(Corner.X + area.Min.X, Corner.Z + area.Min.Y, area.Width, area.Height);

    private static void Tell(ShaderProgram program, string name, Tones tones)
        => program.Set(name, [Paint.Of(tones.Light), Paint.Of(tones.Base), Paint.Of(tones.Shade)]);
}
