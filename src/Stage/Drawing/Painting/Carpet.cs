using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// One module's ground on the GPU: its texture and its grass instances.
internal sealed unsafe class Carpet : IDisposable
{
    private const int Linear = 0x2601, MinFilter = 0x2801, MagFilter = 0x2800;
    private const int Mirrored = 0x8370, AcrossEdge = 0x2802, AlongEdge = 0x2803;

    private readonly GroundRenderer ground;
    private readonly uint picture;
    private readonly InstanceBuffer tufts = new();
    private readonly List<(float Near, int First, int Count)> strips = [];
    private Vector3? plantedAt;

    public Carpet(GroundRenderer ground)
    {
        this.ground = ground;
        var painted = ground.Picture!;
        fixed (byte* pixels = painted.Pixels)
            picture = Rlgl.LoadTexture(pixels, painted.Width, painted.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(picture, MinFilter, Linear);
        Rlgl.TextureParameters(picture, MagFilter, Linear);
        Rlgl.TextureParameters(picture, AcrossEdge, Mirrored);
        Rlgl.TextureParameters(picture, AlongEdge, Mirrored);
    }

    private Vector3 Corner => new(ground.Corner.X, ground.Object.Position.Y, ground.Corner.Y);

    /// Rebuilds the grass instances if the ground has moved.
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
            strips.Add((Corner.Z + ground.Plan.Everything.Min.Y + i * GroundGrowth.StripDepth, tufts.Count, strip.Length));
            foreach (var place in strip)
                tufts.Add(new Instance(place * toWorld, Vector4.One, default));
        }
        tufts.Upload();
    }

    /// Draws a part of the ground, given relative to the near left corner.
    public void Spread(ShaderProgram program, Area part, ShapeStore shapes)
    {
        program.Use();
        Tell(program);
        program.Set("groundArea", InWorld(part));
        shapes.Get(Square.Shape).Draw();
    }

    public void Tell(ShaderProgram program)
    {
        var plan = ground.Plan;
        program.SetTexture("fields", picture, 4);
        program.Set("fieldArea", InWorld(plan.Everything));
        program.Set("height", Corner.Y);
        program.Set("slab", new Vector2(plan.Slab.Width, plan.Slab.Depth));
        Tell(program, "grass", plan.Grass);
        Tell(program, "path", plan.Path);
        Tell(program, "paving", plan.Paving);
        Tell(program, "water", plan.Water);
    }

    public void DrawTufts(GpuShape tuft, FrameView view, float thickness)
    {
        var half = new Vector3(ground.Plan.Width / 2 + ground.Plan.Margin, 0, GroundGrowth.StripDepth / 2);
        foreach (var (near, first, count) in strips)
        {
            if (view.Seen.SeesBox(new Vector3(Corner.X + ground.Plan.Width / 2, Corner.Y, near + half.Z), half))
                tuft.Draw(tufts, first, (int)(count * thickness));
        }
    }

    public void Dispose()
    {
        Rlgl.UnloadTexture(picture);
        tufts.Dispose();
    }

    /// Near corner, then size.
    private Vector4 InWorld(Area area) => new(Corner.X + area.Min.X, Corner.Z + area.Min.Y, area.Width, area.Height);

    private static void Tell(ShaderProgram program, string name, Tones tones)
        => program.Set(name, [Paint.Of(tones.Light), Paint.Of(tones.Base), Paint.Of(tones.Shade)]);
}
