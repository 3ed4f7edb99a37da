using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>The depth texture of the scene as seen from the sun, for shadows.</summary>
internal sealed class ShadowMap : IDisposable
{
    private const float Depth = 80;

    private readonly uint frame;
    private readonly int size;
    private readonly float reach;

    /// <summary>`reach`: units around the middle of the picture that have shadows.</summary>
    public ShadowMap(int size, float reach)
    {
        this.reach = reach;
        this.size = size;
        frame = Rlgl.LoadFramebuffer();
        Texture = Rlgl.LoadTextureDepth(size, size, false);
        Rlgl.FramebufferAttach(frame, Texture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Gl.DrawInto(frame);
        Gl.ForgoColor();
        Gl.DrawInto(0);
    }

    public uint Texture { get; }

    /// <summary>Moves in whole texels, or the edges of shadows would crawl.</summary>
    public Matrix4x4 LookAt(Vector3 middle, Vector3 toSun)
    {
        var turn = Angles.Look(-toSun);
        var texel = 2 * reach / size;
        var seen = Vector3.Transform(middle - Show.Scenes.Origin, Quaternion.Conjugate(turn));
        seen = new Vector3(MathF.Round(seen.X / texel) * texel, MathF.Round(seen.Y / texel) * texel, seen.Z - Depth / 2);
        seen += Vector3.Transform(Show.Scenes.Origin, Quaternion.Conjugate(turn));
        var view = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(turn)) * Matrix4x4.CreateTranslation(-seen);
        return view * Projections.Make(reach, reach, 0, Depth, perspective: false);
    }

    public void Begin()
    {
        Gl.DrawInto(frame);
        Rlgl.Viewport(0, 0, size, size);
        Rlgl.ClearScreenBuffers();
    }

    public static void End() => Gl.DrawInto(0);

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(frame);
        Rlgl.UnloadTexture(Texture);
    }
}
