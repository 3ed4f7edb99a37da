using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Cairnfall.Stage;

/// The one shader of everything flat. Ink.w says what a quad is: 0 or more a box with round corners (half width, half
/// height, radius, softness; uv in its units), -1 a letter or icon (growth, softness; uv in atlas pixels), -2 a texture (greyness).
internal sealed unsafe class InkShader
{
    private const string Vertex = """
        #version 330
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec2 uvIn;
        layout(location = 2) in vec4 colorIn;
        layout(location = 3) in vec4 inkIn;
        uniform mat4 toClip;
        out vec2 uv;
        out vec4 color;
        flat out vec4 ink;
        void main() {
            uv = uvIn;
            color = colorIn;
            ink = inkIn;
            gl_Position = toClip * vec4(place, 1.0);
        }
        """;

    private const string Fragment = """
        #version 330
        in vec2 uv;
        in vec4 color;
        flat in vec4 ink;
        uniform sampler2D picture;
        out vec4 result;
        void main() {
            float pixel = 0.5 * (length(dFdx(uv)) + length(dFdy(uv)));
            vec4 seen = texture(picture, ink.w == -1.0 ? uv / vec2(ATLAS) : uv);
            if (ink.w == -2.0) {
                float grey = dot(seen.rgb, vec3(0.3, 0.59, 0.11));
                result = vec4(mix(seen.rgb, vec3(grey), ink.x), seen.a) * color;
                return;
            }
            vec2 corner = abs(uv) - ink.xy + ink.z;
            float box = ink.z - length(max(corner, 0.0)) - min(max(corner.x, corner.y), 0.0);
            float inside = ink.w >= 0.0 ? box : (seen.r - 0.5) * SPREAD + ink.x;
            float edge = 0.7 * pixel + (ink.w >= 0.0 ? ink.w : ink.y);
            result = vec4(color.rgb, color.a * smoothstep(-edge, edge, inside));
        }
        """;

    private readonly uint id;
    private readonly int toClip;
    private uint atlas;
    private int version = -1;

    public InkShader()
    {
        var fragment = Fragment.Replace("ATLAS", $"{Atlas.Width}.0, {Atlas.Height}.0").Replace("SPREAD", $"{2 * Atlas.Spread}.0");
        fixed (byte* vertexText = Encoding.ASCII.GetBytes(Vertex + '\0'), fragmentText = Encoding.ASCII.GetBytes(fragment + '\0'))
            id = Rlgl.LoadShaderCode((sbyte*)vertexText, (sbyte*)fragmentText);
        fixed (byte* name = "toClip\0"u8)
            toClip = Rlgl.GetLocationUniform(id, (sbyte*)name);
    }

    public void Use(in Matrix4x4 matrix)
    {
        RefreshAtlas();
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableShader(id);
        Rlgl.SetUniformMatrix(toClip, Matrix4x4.Transpose(matrix));
        Rlgl.ActiveTextureSlot(0);
    }

    /// Texture 0 is the atlas.
    public void Paint(uint texture) => Rlgl.EnableTexture(texture == 0 ? atlas : texture);

    public void Leave()
    {
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
    }

    private void RefreshAtlas()
    {
        if (version == Atlas.Version)
            return;
        version = Atlas.Version;
        fixed (byte* pixels = Atlas.Pixels)
        {
            if (atlas != 0)
            {
                Rlgl.UpdateTexture(atlas, 0, 0, Atlas.Width, Atlas.Height, PixelFormat.UncompressedGrayscale, pixels);
                return;
            }
            atlas = Rlgl.LoadTexture(pixels, Atlas.Width, Atlas.Height, PixelFormat.UncompressedGrayscale, 1);
        }
        const int smaller = 0x2801, larger = 0x2800, linear = 0x2601;
        Rlgl.TextureParameters(atlas, smaller, linear);
        Rlgl.TextureParameters(atlas, larger, linear);
    }
}
