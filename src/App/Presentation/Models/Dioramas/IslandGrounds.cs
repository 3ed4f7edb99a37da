/*
 * Models the ground that a diorama stands on and adds extension methods that put it into a scene.
 * InSea, InMist and InClouds each place a model of the land, then the one that surrounds its foot,
 * and return the scene object so that callers can chain their own props on. Lawn makes the shared
 * top at y 0 for Coast, Woods and Peak, and Wobble bends round shapes into an uneven outline.
 * Edges that have to keep meeting must go through the same Wobble.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The ground of dioramas in each of the three worlds: a lawn of about 4.3 units radius, its cliff, and what lies below.</summary>
internal static class IslandGrounds
{
    public const uint Grass = 0x8BD04C, GrassShade = 0x5E9D3E, Sand = 0xEABB7F, SandEdge = 0xC8935A;
    public const uint Water = 0x5CC6E6, WaterLight = 0xA8EEF8, Foam = 0xF0FDFF;
    public const uint WoodsFloor = 0x62AE58, WoodsShade = 0x33704A, DryGrass = 0xD3C260, DryShade = 0x9A8A44;
    public const uint Crag = 0xBDB6CC, CragShade = 0x6E6890;

    public const float SeaLevel = -1.15f;

    private const float Radius = 4.3f;

    public static readonly Model Coast = new("Coast", s =>
    {
        Lawn(s, Grass, GrassShade, 0xA2DF5E);
        // The earth rises to y -.2 while the lawn's lower edge hangs to -.4, so the lawn covers
        // the seam. The sand's foot reaches radius 4.95 at SeaLevel, just inside the foam ring of
        // radius 5 in Surf.
        s.Bent(cliff =>
            cliff.Carved(earth => earth.Ink(0xC48A50, 0x8E582E).At(0, 0, 0).Lathe(22, (4.3f, -1.1f), (4.1f, -.6f), (4.15f, -.2f)))
            .Ink(0xF8E2AC, 0xDDB87C).At(0, 0, 0).Lathe(44, (4.95f, SeaLevel), (4.7f, -1), (4, -.9f)), Wobble);
        s.Ink(Rock, RockShade).Stone(-3.9f, -.8f, -2.3f, .62f).Stone(-3.2f, -.95f, -3.3f, .38f).Stone(1.2f, -.85f, -4.3f, .45f)
            .Stone(1.9f, -.98f, -4.2f, .26f).Stone(4.4f, -.8f, -.6f, .55f).Stone(-1.3f, -.55f, -3.95f, .24f);
    });

    /// <summary>
    /// The water lies .02 under SeaLevel, so the flattened foam ring stays on top of it.
    /// </summary>
    public static readonly Model Surf = new("Surf", s => s.Bent(
        sea => sea.Patch(0x7FDDEE, 0, 0, 5.45f, 5.6f, SeaLevel - .02f).Glow(Foam, .6f).At(0, SeaLevel, 0).Size(1, .1f, 1).Ring(5, .16f, 44),
        Wobble)) { HasOutline = false, CastsShadow = false };

    public static readonly Model Woods = new("Woods", s =>
    {
        Lawn(s, WoodsFloor, WoodsShade, 0x78C266);
        s.Bent(cliff => cliff.Carved(earth => earth.Ink(0x96603E, 0x4E3444).At(0, 0, 0)
            .Lathe(16, (2.6f, -2), (3.5f, -1.3f), (4, -.7f), (4.15f, -.2f))), Wobble);
        // With a radius of 1, x and z are a bare direction, so each factor is a distance from the
        // axis: a root starts 4 out, bulges to 4.2 and ends at 3.8. The arc starts at 105 degrees
        // and spans 175, which covers the front, where z is negative.
        s.Ink(0x5A3621, 0x8A5A38).Around(6, 1, (x, z, angle) => s.At(0, 0, 0).Tube(6, (x * 4, -.3f, z * 4, .17f),
            (x * 4.2f + .2f, -.8f, z * 4.2f, .14f), (x * 3.9f - .15f, -1.2f, z * 3.9f, .1f),
            (x * 3.8f + .2f, -1.7f, z * 3.8f, .03f)), 105, 175);
        s.Ink(0x9A9CB0, 0x5E5C78).Stone(-1.9f, -.8f, -3.4f, .42f).Stone(2.6f, -.75f, -2.9f, .34f);
        // The fixed seed makes each build scatter the leaves alike.
        var fallen = new Random(4);
        for (var i = 0; i < 34; i++)
        {
            // Steps of 2.4 radians, about 137.5 degrees, keep successive leaves far apart in
            // angle. The distance runs from 1.6 to just under 3.8, which leaves the middle bare.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var away = 1.6f + 2.2f * fallen.NextSingle();
            s.Patch(i % 3 == 0 ? 0xF2B544u : 0xDE7436u, sine * away, cosine * away, .15f, .12f, .035f);
        }
    });

    public static readonly Model Mist = Bank("Mist", 0xEAF3E0, 0xA9CBB8, .62f, -1.5f);

    public static readonly Model Peak = new("Peak", s =>
    {
        Lawn(s, DryGrass, DryShade, 0xE4D674);
        // Remainders of the angle stand in for random numbers, so the pillars vary but come out
        // the same each time. At 120 degrees, 120 % 48 = 24 sinks a pillar by .096 and 120 % 17 =
        // 1 turns it to 121.
        s.Ink(Crag, CragShade).Around(15, 3.55f, (x, z, angle) => s.Carved(pillar => pillar.At(x, -1.2f - angle % 48 * .004f, z)
            .Turn(9, angle + angle % 17, 0).Box(1.5f, 2, 1.3f, .2f, 1.15f)));
    });

    public static readonly Model Clouds = Bank("Clouds", 0xFFF4DC, 0xF5B9A0, .8f, -1.7f);

    public static readonly Model Tuft = TuftOf(0x6DB93F, 0x4E9238), DryTuft = TuftOf(0xF2E08A, 0xB09A48);

    extension(SceneObject set)
    {
        // The tufts stand about 3.65 to 3.8 from the middle, near the rim, so the landmark has the
        // space within.
        public SceneObject InSea() => set.Put(Coast).Put(Surf).Sow(Tuft, 1, (-3.6f, -.6f), (-.6f, -3.6f), (3.5f, -1.3f), (2, -3.2f));
        public SceneObject InMist() => set.Put(Woods).Put(Mist);
        public SceneObject InClouds()
            => set.Put(Peak).Put(Clouds).Sow(DryTuft, 1.2f, (-3.7f, -.4f), (-.8f, -3.6f), (3.6f, -1.2f), (2.1f, -3.1f));
    }

    /// <summary>Grass that hangs over the edge in tongues.</summary>
    private static void Lawn(Sculptor s, uint grass, uint shade, uint light)
    {
        s.Bent(lawn =>
        {
            lawn.Ink(grass, shade).Lathe(44, (4.1f, -.4f), (Radius + .06f, -.28f), (Radius + .04f, -.1f), (4.16f, -.01f), (4, 0), (0, 0));
            lawn.Around(19, 4.12f, (x, z, angle) =>
                lawn.At(x, -.42f, z).Turn(0, angle, 0).Size(1, .45f + angle % 7 * .03f, .55f).Ball(.5f, 10, 6));
        }, Wobble);
        s.Patch(light, -2.3f, -1.9f, 1.4f, 1.2f, .01f).Patch(light, 1.9f, -1.9f, 1.5f, .9f, .01f)
            .Patch(light, -1.6f, 1.4f, 1.6f, 1.2f, .01f);
    }

    /// <summary>Bends a circle into a coast.</summary>
    private static Vector3 Wobble(Vector3 at)
    {
        // The growth depends on the angle alone, so points above one another move out by the same
        // factor and stacked edges stay aligned. It stays between .935 and 1.065, which puts a
        // radius of 4.3 between about 4.02 and 4.58. Height is untouched, and the axis stays where
        // it is.
        var angle = MathF.Atan2(at.Z, at.X);
        var grown = 1 + .035f * MathF.Sin(angle * 3 + 1) + .03f * MathF.Sin(angle * 5);
        return at with { X = at.X * grown, Z = at.Z * grown };
    }

    /// <summary>Clouds around the front of a cliff's foot.</summary>
    private static Model Bank(string name, uint light, uint shade, float size, float y) => new(name, s => s.Ink(light, shade)
        .Cloud(-3.6f, y + .1f, -1.9f, size * 1.05f).Cloud(3.6f, y + .15f, -1.7f, size).Cloud(-1.6f, y - .2f, -3.5f, size)
        .Cloud(1.5f, y - .25f, -3.5f, size * 1.1f)) { HasOutline = false, CastsShadow = false };

    private static Model TuftOf(uint light, uint shade) => new("Tuft", s => s.Ink(light, shade)
        .Spike(.09f, .5f).At(.13f, 0, 0).Turn(0, 0, -26).Spike(.08f, .4f)
        .At(-.13f, 0, 0).Turn(0, 0, 28).Spike(.08f, .36f)) { HasOutline = false };
}
