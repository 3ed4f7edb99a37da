using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>The shaders that draw a brush's quads as panels, letters and pictures.</summary>
internal sealed unsafe class InkShader
{
    /// <summary>The pseudo texture id of rounded panels, which need no texture.</summary>
    public const uint Panels = uint.MaxValue;

    /// <summary>The pseudo texture id of letters and icons.</summary>
    public const uint Letters = 0;

    /// <summary>Flags on a texture id. Plain: neither grey nor round. Opaque: also covers what is behind it, so blending is off.</summary>
    public const uint Plain = 1u << 30, Opaque = 1u << 29;

    /// <summary>Ink: half width, half height, radius, softness (or minus a frame's width). Uv: from the middle, same units.</summary>
    private const string PanelMain = """
        void main() {
            float pixel = 0.5 * (length(dFdx(uv)) + length(dFdy(uv)));
            vec2 corner = abs(uv) - ink.xy + ink.z;
            float inside = ink.z - length(max(corner, 0.0)) - min(max(corner.x, corner.y), 0.0);
            float edge = 0.7 * pixel + max(ink.w, 0.0);
            if (ink.w < 0.0)
                inside = min(inside, -ink.w - inside);
            result = vec4(color.rgb, color.a * smoothstep(-edge, edge, inside));
        }
        """;

    /// <summary>Ink: growth of the letter; growth of its hole + 100, or 0 without a hole. Both and uv are in atlas pixels.</summary>
    private static readonly string LetterMain = $$"""
        void main() {
            float pixel = 0.5 * (length(dFdx(uv)) + length(dFdy(uv)));
            float inside = (texture(picture, uv / vec2({{Atlas.Width}}.0, {{Atlas.Height}}.0)).r - 0.5) * {{2 * Atlas.Spread}}.0;
            float edge = 0.7 * pixel;
            float cover = smoothstep(-edge, edge, inside + ink.x);
            if (ink.y > 0.0)
                cover *= 1.0 - smoothstep(-edge, edge, inside + ink.y - 100.0);
            result = vec4(color.rgb, color.a * cover);
        }
        """;

    /// <summary>Ink: greyness; 1 to cut the picture to a disc.</summary>
    private const string PictureMain = """
        void main() {
            vec4 seen = texture(picture, uv);
            float grey = dot(seen.rgb, vec3(0.3, 0.59, 0.11));
            float fromMiddle = length(uv - 0.5);
            seen.a *= 1.0 - ink.y * smoothstep(0.5 - 1.5 * fwidth(fromMiddle), 0.5, fromMiddle);
            result = vec4(mix(seen.rgb, vec3(grey), ink.x), seen.a) * color;
        }
        """;

    private const string PlainMain = "void main() { result = texture(picture, uv) * color; }";

    private readonly InkProgram panels = new(PanelMain), letters = new(LetterMain), pictures = new(PictureMain), plain = new(PlainMain);
    private uint atlas;
    private int version = -1;

    public void Begin()
    {
        RefreshAtlas();
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableBackfaceCulling();
        Rlgl.ActiveTextureSlot(0);
    }

    public void Paint(uint texture, in Matrix4x4 toClip)
    {
        var flags = texture == Panels ? 0 : texture & (Plain | Opaque);
        (texture switch { Panels => panels, Letters => letters, _ => flags == 0 ? pictures : plain }).Use(toClip);
        if (texture != Panels)
            Rlgl.EnableTexture(texture == Letters ? atlas : texture & ~flags);
        if (flags == Opaque)
            Rlgl.DisableColorBlend();
        else
            Rlgl.EnableColorBlend();
    }

    public void End()
    {
        Rlgl.EnableColorBlend();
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
