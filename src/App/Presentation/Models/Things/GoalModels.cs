using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The models of capture points, revive fields and guiding torches. White parts are tinted by their views.</summary>
public static class GoalModels
{
    public const float PoleHeight = 3.5f;

    /// <summary>A thin pole in a knee-high heap of stones: heroes walk through it.</summary>
    public static readonly Model FlagPole = new("FlagPole", s =>
    {
        s.Ink(0xCFC9DC, 0x8A84A8).Carved(stones =>
        {
            for (var i = 0; i < 5; i++)
                stones.At(MathF.Sin(i * 1.257f) * .42f, .12f, MathF.Cos(i * 1.257f) * .42f)
                    .Turn(0, i * 50, 0).Size(1, .66f, .9f).Ball(.33f, 7, 5);
            stones.At(0, .36f, 0).Size(1, .6f, 1).Ball(.38f, 8, 5);
        });
        s.Ink(Wood, WoodShade).At(0, 0, 0).Lathe(7, (.085f, .3f), (.065f, PoleHeight));
        s.Ink(Gold, GoldShade).At(0, PoleHeight + .08f, 0).Ball(.15f, 9, 6);
    });

    /// <summary>The stones that are laid around the pole while the cairn rises, from the lowest to the top.</summary>
    public static readonly Model[] Courses = [.. Enumerable.Range(0, 5).Select(i => new Model($"Course{i}", s => s
        .Ink(i % 2 == 0 ? 0xEAE4F0u : 0xC6BED6u, 0x8A84A8)
        .Carved(stone => stone.Turn(0, i * 67, i % 2 * 8 - 4).Size(1, .56f, .92f).Ball(.52f - .06f * i, 8, 5))) { HasSpot = false })];

    /// <summary>The flag flies to the right of the pole and leans back, so that it shows from above.</summary>
    public static readonly Model Flag = new("Flag", s => s.Bent(
        cloth => Cloth.Fly(cloth.Ink(White, 0xD2CCE2).At(0, 0, 0), length: 1.4f, height: .95f),
        at => at with { Z = at.Z + .11f * MathF.Sin(at.X * 4.5f) + .4f * at.Y * MathF.Min(1, at.X * 2) })) { Sway = .3f, HasSpot = false };

    /// <summary>A cairn, sewn on the flag.</summary>
    public static readonly Model Emblem = new("Emblem", s =>
    {
        foreach (var (y, wide) in new[] { (-.24f, .34f), (0f, .25f), (.21f, .15f) })
            s.Glow(0xFFF3D5, .6f).At(.66f, y, -.17f + .4f * y).Size(wide, .12f, .06f).Ball(1, 9, 5);
    }) { Sway = .3f, CastsShadow = false };

    /// <summary>One step of a ring of progress, one unit wide.</summary>
    public static readonly Model Bead = new("Bead", s => s.Glow(White, .45f).Carved(gem => gem.Lathe(5, (.5f, 0), (.38f, .4f), (0, .55f))))
    {
        CastsShadow = false, StandsOut = true,
    };

    public static readonly Model Torch = new("Torch", s => s
        .Ink(WoodShade, DarkWood).Lathe(7, (.12f, 0), (.07f, .1f), (.08f, .5f))
        .Ink(0x6A6480, 0x3A3450).Lathe(8, (.07f, .42f), (.22f, .56f), (.24f, .7f), (.19f, .7f))
        .Ink(0x3A2A30, 0x3A2A30).Lathe(8, (.19f, .7f), (0, .64f)));
}
