using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The altar, the game's emblem: an arch of piled stones. Each is its own object, so that they can light up one by one.</summary>
public static class AltarArch
{
    /// <summary>A row is a pair of stones at one height; the last is the keystone.</summary>
    public const int Rows = 6;

    private const int Stones = 2 * Rows - 1;
    private const float HalfWidth = 2.15f, Height = 2.7f;

    private static readonly uint[] darkColors = [0xB4B0C8, 0xA09CB8, 0xC8C4D4], litColors = [0xF2DCA8, 0xE2BE80, 0xF8EACA];

    /// <summary>An unlit stone has moss of its own and a rune with a faint gleam. Lit stones share three models.</summary>
    private static readonly Model[]
        dark = [.. Enumerable.Range(0, Stones).Select(i => new Model("AltarStone", s =>
        {
            Cut(s, i % 3 + 1, darkColors[i % 3], 0x68648A, rune => rune.Glow(0x8C98D8, .4f));
            Overgrow(s, i);
        }))],
        lit = [.. Enumerable.Range(1, 3).Select(seed => new Model("AltarStone",
            s => Cut(s, seed, litColors[seed - 1], 0xB87840, rune => rune.Glow(0xFF8A1E))))];
    private static readonly Model plain = new("AltarStone", s => Cut(s, 2, 0xF2DCA8, 0xC4884C, runeInk: null));

    /// <summary>What travellers leave at the arch's feet: candles, flowers and small cairns.</summary>
    private static readonly Model gifts = new("AltarGifts", s =>
    {
        s.Both(foot =>
        {
            foot.Ink(0x9894B0, 0x58547A).Carved(slab => slab.At(HalfWidth, .07f, -.12f).Turn(0, 7, 0).Box(1.16f, .18f, 1.24f, .06f));
            foreach (var at in Strew.Ring(5, .5f, start: 60))
                foot.Ink(at.Index % 2 == 0 ? 0x8CC858u : 0x70B450u, 0x3C7C50).At(HalfWidth + at.X, .12f, at.Z - .1f).Size(1.2f, .6f, 1)
                    .Ball(.2f, 7, 4);
        });
        s.Placed(-1.5f, .16f, -.74f, 1.5f, GraveModels.Wax).Placed(-2.24f, .16f, -.7f, 1.15f, GraveModels.Wax)
            .Placed(1.62f, .16f, -.76f, 1.25f, GraveModels.Wax).Placed(2.26f, .14f, -.72f, .42f, Wayside.Pile);
    }) { HasSpot = false };

    /// <summary>The stones are ordered from the left foot over the top to the right foot. Each lies below an object at its place.</summary>
    public static SceneObject Stand(SceneObject parent)
    {
        new SceneObject("Gifts", parent).Add(new MeshRenderer(gifts));
        var arch = new SceneObject("Altar", parent);
        for (var i = 0; i < Stones; i++)
        {
            var angle = MathF.PI * i / (Stones - 1);
            var size = RowOf(i) is 0 or Rows - 1 ? 1.3f : 1.05f;
            var depth = RowOf(i) % 2 == 0 ? 1.3f : 1;
            var place = new SceneObject("Place", arch)
            {
                LocalPosition = new Vector3(-MathF.Cos(angle) * HalfWidth, .3f + MathF.Sin(angle) * Height, 0),
                LocalRotation = Angles.Euler(24, 0, 0) * Angles.Euler(0, 0, 90 - Angles.Degrees(angle)),
            };
            new SceneObject("Stone", place) { LocalScale = new Vector3(size * 0.92f, size, size * depth) }
                .Add(new MeshRenderer(StoneModel(i, isLit: false)));
        }
        return arch;
    }

    public static int RowOf(int stone) => Math.Min(stone, Stones - 1 - stone);

    public static Model StoneModel(int stone, bool isLit) => isLit ? lit[stone % lit.Length] : dark[stone % dark.Length];

    /// <summary>A picture of a lit stone from the front, rolled by `roll` degrees.</summary>
    public static Still StillOfStone(int stone, float roll, bool hasRune) => new(set =>
    {
        set.LocalRotation = Angles.Euler(0, 0, roll);
        set.Add(new MeshRenderer(hasRune ? StoneModel(stone, isLit: true) : plain));
    })
    {
        Down = 0, Outline = 5,
    };

    /// <summary>A wedge that is wider at its outer side, with a rune on its face.</summary>
    private static void Cut(Sculptor s, int seed, uint color, uint shade, Action<Sculptor>? runeInk)
    {
        s.Ink(color, shade).Carved(stone => stone.Bent(
            block => block.Box(runeInk is null ? .9f : .66f, .72f, .7f, .17f, taper: 1.16f),
            at => at + .025f * new Vector3(MathF.Sin(at.Y * 9 + seed * 2), MathF.Sin(at.X * 8 + seed * 5), 0)));
        if (runeInk is null)
            return;
        runeInk(s);
        s.Painted(rune => Carve(rune.At(0, 0, -.38f), seed));
    }

    /// <summary>Moss lies on the outer side, which is up for all but the feet; every third stone is bare.</summary>
    private static void Overgrow(Sculptor s, int stone)
    {
        if (stone % 3 == 1)
            return;
        foreach (var at in Strew.Disc(3, .26f))
            s.Ink(at.Index % 2 == 0 ? 0x94CC5Cu : 0x78B852u, 0x4A8C54).At(at.X, .34f, at.Z - .08f).Size(1.1f, .5f, 1).Ball(.24f, 8, 4);
        if (stone % 2 == 0)
            s.Painted(bloom => bloom.Ink(White, 0xF0E0F4).At(.1f, .44f, -.28f).Turn(-40, 0, 0).Lathe(5, (.09f, 0), (0, .05f))
                .At(-.16f, .47f, -.12f).Lathe(5, (.07f, 0), (0, .05f)));
    }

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
