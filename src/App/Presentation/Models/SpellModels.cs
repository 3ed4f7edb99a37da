using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>What the heroes' spells and shots put into the world.</summary>
public static class SpellModels
{
    private const uint Ice = 0xEAFBFF, IceShade = 0x5BBEF6;

    /// <summary>The arrow points down, so that it can stick in the ground.</summary>
    public static readonly Model FallingArrow = new("FallingArrow", s =>
    {
        s.Ink(0xF0C88A, Wood).Lathe(6, (0, .1f), (.035f, .12f), (.035f, .92f), (0, .94f));
        s.Ink(Steel, SteelShade).Lathe(5, (0, -.12f), (.09f, .14f), (0, .18f));
        s.Ink(0x7CD8FF, 0x3FA6EA).At(0, .84f, 0).Box(.26f, .24f, .025f, .005f).Box(.025f, .24f, .26f, .005f);
    }) { CastsShadow = false, HasSpot = false };

    /// <summary>A cluster of three, a unit high.</summary>
    public static readonly Model Icicles = new("Icicles", s => s.Ink(Ice, IceShade).Carved(ice => ice
        .Lathe(5, (.16f, -.1f), (.22f, .6f), (0, 1))
        .At(.2f, 0, .06f).Turn(8, 20, -30).Lathe(5, (.1f, -.1f), (.14f, .36f), (0, .62f))
        .At(-.18f, 0, -.04f).Turn(-10, 50, 34).Lathe(5, (.08f, -.1f), (.12f, .26f), (0, .46f)))) { CastsShadow = false, HasSpot = false };

    /// <summary>A standing stone, a unit high.</summary>
    public static readonly Model Slab = new("Slab", s => s.Ink(0xD0D3DF, RockShade)
        .Carved(stone => stone.At(0, .4f, 0).Box(.8f, 1.2f, .62f, .17f, .66f))) { HasSpot = false };

    /// <summary>The snowflake lies flat and reaches to a radius of 1. It is thick enough to be seen as a small particle.</summary>
    public static readonly Model Snowflake = Flake("Snowflake", thickness: .12f);

    /// <summary>The same snowflake with thin arms, for the ground.</summary>
    public static readonly Model Frost = Flake("Frost", thickness: .028f);

    public static readonly Model Shard = new("Shard", s =>
    {
        s.Glow(0x4FE8CC, .6f).Carved(shard => shard.Turn(90, 0, 0).Lathe(4, (0, -.2f), (.17f, .04f), (0, .42f)));
        s.Ink(Bone, BoneShade).At(0, 0, -.3f).Turn(90, 0, 0).Lathe(6, (.05f, -.08f), (.05f, .2f));
        s.Both(knuckle => knuckle.At(.06f, 0, -.4f).Ball(.075f, 7, 5));
    });

    /// <summary>A ball of radius 1 with a mane of flames.</summary>
    public static readonly Model EmberBall = new("EmberBall", s =>
    {
        s.Glow(0xFF7A2E).Ball(1, 14, 9);
        for (var flame = 0; flame < 5; flame++)
        {
            var (sine, cosine) = MathF.SinCos(flame * MathF.Tau / 5);
            s.Glow(flame % 2 == 0 ? 0xFF7A2Eu : 0xFF5A8Au).At(sine * .5f, cosine * .5f, -.3f).Turn(-90, 0, 0)
                .Spike(.5f, 1.5f + flame % 3 * .5f, 7);
        }
        s.Painted(core => core.Glow(Gold).At(0, .25f, .1f).Ball(.84f, 12, 8).Glow(0xFFFBE0).At(0, .52f, .2f).Ball(.6f, 11, 7));
    });

    /// <summary>A pine cone of ice with one leaf.</summary>
    public static readonly Model WinterSeed = new("WinterSeed", s =>
    {
        s.Ink(Ice, IceShade).Carved(seed => seed.Size(1, 1.2f, 1).Ball(.32f, 8, 6));
        for (var thorn = 0; thorn < 10; thorn++)
            s.At(0, 0, 0).Turn(thorn % 2 == 0 ? 66 : 116, thorn * 36, 0).Lathe(4, (.12f, .24f), (0, .54f));
        s.Ink(0x8AFFE0, Turquoise).At(.12f, .48f, 0).Turn(0, 0, 34).Size(1, .3f, .6f).Ball(.2f, 8, 5);
    });

    private static Model Flake(string name, float thickness) => new(name, s =>
    {
        s.Glow(White, .7f);
        for (var arm = 0; arm < 6; arm++)
        {
            var (sine, cosine) = MathF.SinCos(arm * MathF.Tau / 6);
            Twig(0, 0, arm * 60, 1);
            foreach (var (along, length) in new[] { (.36f, .26f), (.64f, .22f) })
            {
                Twig(sine * along, cosine * along, arm * 60 + 52, length);
                Twig(sine * along, cosine * along, arm * 60 - 52, length);
            }
        }

        void Twig(float x, float z, float yaw, float length) => s.At(x, 0, z).Turn(90, yaw, 0).Size(1, 1, .3f)
            .Lathe(4, (thickness * .6f, 0), (thickness, length * .6f), (0, length));
    }) { HasOutline = false, CastsShadow = false, HasSpot = false };
}
