using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The altar's model, the game's emblem: an arch of piled stones. Each stone is its own object, so that they can light up one by one.
public static class AltarArch
{
    /// A row is a pair of stones at one height; the last is the keystone.
    public const int Rows = 6;

    private const int Stones = 2 * Rows - 1;
    private const float HalfWidth = 1.9f, Height = 2.7f;

    private static readonly Model[]
        dark = [.. Enumerable.Range(1, 3).Select(seed => Stone(seed, 0xBDB9CF, 0x7C789A, rune => rune.Ink(0x625C84, 0x524C72)))],
        lit = [.. Enumerable.Range(1, 3).Select(seed => Stone(seed, 0xF2DCA8, 0xC4884C, rune => rune.Glow(0xFF8A1E)))];
    private static readonly Model plain = Stone(2, 0xF2DCA8, 0xC4884C, runeInk: null);

    /// The stones are ordered from the left foot over the top to the right foot.
    public static SceneObject Stand(SceneObject parent)
    {
        var arch = new SceneObject("Altar", parent);
        for (var i = 0; i < Stones; i++)
        {
            var angle = MathF.PI * i / (Stones - 1);
            var size = RowOf(i) is 0 or Rows - 1 ? 1.4f : 1.15f;
            new SceneObject("Stone", arch)
            {
                LocalPosition = new Vector3(-MathF.Cos(angle) * HalfWidth, .3f + MathF.Sin(angle) * Height, 0),
                LocalRotation = Angles.Euler(24, 0, 0) * Angles.Euler(0, 0, 90 - Angles.Degrees(angle)),
                LocalScale = new Vector3(size),
            }.Add(new MeshRenderer(StoneModel(i, isLit: false)));
        }
        return arch;
    }

    public static int RowOf(int stone) => Math.Min(stone, Stones - 1 - stone);

    public static Model StoneModel(int stone, bool isLit) => (isLit ? lit : dark)[stone % dark.Length];

    /// A lit stone from the front, rolled by so many degrees.
    public static Still StillOfStone(int stone, float roll, bool hasRune) => new(set =>
    {
        set.LocalRotation = Angles.Euler(0, 0, roll);
        set.Add(new MeshRenderer(hasRune ? StoneModel(stone, isLit: true) : plain));
    })
    {
        Down = 0, Outline = 5,
    };

    /// A wedge that is wider at its outer side, with a rune on its face.
    private static Model Stone(int seed, uint color, uint shade, Action<Sculptor>? runeInk) => new("AltarStone", s =>
    {
        s.Ink(color, shade).Carved(stone => stone.Bent(
            block => block.Box(runeInk is null ? .9f : .66f, .72f, .7f, .17f, taper: 1.16f),
            at => at + .025f * new Vector3(MathF.Sin(at.Y * 9 + seed * 2), MathF.Sin(at.X * 8 + seed * 5), 0)));
        if (runeInk is null)
            return;
        runeInk(s);
        s.Painted(rune => Carve(rune.At(0, 0, -.38f), seed));
    });

    private static void Carve(Sculptor rune, int seed)
    {
        if (seed == 1)
            rune.Turn(0, 0, 45).Box(.22f, .22f, .08f, .03f);
        else if (seed == 2)
            rune.Turn(90, 0, 0).Ring(.12f, .045f);
        else
            rune.Both(stroke => stroke.At(.06f, 0, -.38f).Turn(0, 0, 32).Box(.08f, .3f, .08f, .03f));
    }
}
