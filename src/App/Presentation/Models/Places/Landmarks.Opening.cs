/*
 * Builds the ruined cairn, a footbridge and a camp, and brings the cairn to life. FallenCairn
 * stacks stones drawn by RuneStone, and its Life callback Kindle adds the parts that move or
 * shine: the gem, the shards around it, sparks, a beam and a lamp. Gem and shards are models of
 * their own, because a Hover behaviour turns each at another speed. Hover overwrites the position
 * and rotation of its object, so the place in the world belongs to the parent object.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

// The landmarks of the game's first picture.
internal static partial class Landmarks
{
    private const uint RuneGold = 0xFFD24A;

    /// <summary>
    /// The gem consists of three shells that meet at (.68, 0) and (.5, .6). Change such a pair in
    /// both shells, or a gap opens between them.
    /// </summary>
    private static readonly Model
        CairnHeart = new("CairnHeart", s => s.Carved(gem => gem.Glow(0xFF8A1E, .45f).Lathe(6, (0, -1.1f), (.68f, 0))
            .Glow(0xFFB52E, .35f).Lathe(6, (.68f, 0), (.5f, .6f)).Glow(0xFFDC6A, .35f).Lathe(6, (.5f, .6f), (0, 1.25f))))
        {
            CastsShadow = false,
        },
        CairnShards = new("CairnShards", s =>
        {
            // Shards with an even index hang at -.3 and are gold, and odd ones hang at 0 in the
            // other colour, so the ring zigzags.
            foreach (var at in Strew.Ring(6, 1.35f))
                s.Glow(at.Index % 2 == 0 ? RuneGold : FlameCore, .7f).Carved(shard => shard.At(at.X, at.Index % 2 * .3f - .3f, at.Z)
                    .Turn(18, at.Turn, 0).Lathe(4, (0, -.24f), (.15f, 0), (0, .3f)));
        }) { CastsShadow = false };

    public static readonly Landmark
        FallenCairn = Of("FallenCairn", s =>
        {
            // A stone reaches from -.36 to .38 times its size around its centre. The lowest
            // therefore ends near 1.13 and the next begins near 1.0, and this overlap leaves no
            // gap even though they lean in opposite directions.
            s.Placed(0, .45f, 0, 1.8f, stone => RuneStone(stone, -3));
            s.Placed(.12f, 1.5f, .3f, 1.4f, stone => RuneStone(stone, 7));
            s.Placed(-.15f, 2.35f, .55f, 1.02f, stone => RuneStone(stone, -9));
            // The two top stones have slid into the water.
            s.Placed(-2.75f, .25f, .1f, .95f, stone => RuneStone(stone, 24));
            s.Placed(-4.2f, .05f, -1.2f, .66f, stone => RuneStone(stone, -14));
            // The foam lies at the water's height and is wider than the stones, 1.1 against .95
            // and .82 against .66, so a rim shows around them. It has to move with the two fallen
            // stones.
            s.Painted(foam => foam.Ink(0xDDF4FA, 0xDDF4FA).At(-2.85f, 0, .05f).Lathe(18, (1.1f, .01f), (0, .02f))
                .At(-4.2f, 0, -1.2f).Lathe(18, (.82f, .01f), (0, .02f)));
            s.Ink(WoodsModels.MossLight, WoodsModels.MossShade).At(1.2f, .7f, -.55f).Size(1, .4f, 1.2f).Ball(.5f, 12, 5)
                .At(-.85f, 1.72f, -.05f).Size(1, .4f, 1.3f).Ball(.4f, 12, 5).At(-1.3f, .82f, -.5f).Size(1, .4f, 1).Ball(.34f, 12, 5);
        }) with { Life = Kindle },
        Footbridge = new(new Model("Footbridge", s =>
        {
            // Planks are .44 deep at steps of .52, which leaves gaps of .08. The square of i
            // lowers the ends by .048, so the deck arches slightly, and Luck shifts a plank
            // sideways and turns it a little.
            for (var i = -4; i <= 4; i++)
                s.Ink(i % 2 == 0 ? 0xE8B070u : 0xD4955Au, DarkWood).At(Strew.Luck(i + 4) * .24f - .12f, .04f - i * i * .003f, i * .52f)
                    .Turn(0, Strew.Luck(i + 9) * 4 - 2, 0).Box(4.5f, .2f, .44f, .05f);
            s.Both(Railing);
        }) { IsLarge = true, HasSpot = false }) { SpansTheWay = true },
        Bivouac = Of("Bivouac", s =>
        {
            s.Placed(.55f, 0, .75f, .72f, tent => Canvas(tent, 0x4F8FD8));
            // The ring of stones, the embers and the Hearth object in Life share the centre (-1,
            // -1.15). Fire takes no sideways offset, so that extra object is what carries the
            // flames there.
            foreach (var at in Strew.Ring(8, .55f))
                s.Ink(Rock, RockShade).At(at.X - 1, .08f, at.Z - 1.15f).Size(1, .7f, 1).Ball(.19f, 7, 4);
            s.Glow(0xFF7A2E).At(-1, 0, -1.15f).Spike(.3f, .5f, 6);
        }) with { Life = place => Fire(new SceneObject("Hearth", place) { LocalPosition = new(-1, 0, -1.15f) }, .2f) };

    /// <summary>A flat stone with a radius of 1 and a glowing rune towards the camera. Its lean also turns its facets.</summary>
    private static void RuneStone(Sculptor s, float lean) => s.Bent(stone =>
    {
        // The turn applies to the rock alone, so other facets show while the rune stays in front.
        // Bent then tilts both about the stone's own centre. A lean of 24 turns the rock by 168
        // degrees.
        stone.Carved(rock => rock.Turn(0, lean * 7, 0)
            .Ink(0x6C689C, 0x2A2848).Lathe(13, (0, -.36f), (.72f, -.34f), (1, -.08f), (.96f, .14f))
            .Ink(0xBCB8E0, 0x7C78AC).Lathe(13, (.96f, .14f), (.72f, .33f), (0, .38f)));
        stone.Painted(rune => rune.Glow(RuneGold).At(0, .2f, -.87f).Turn(45, 0, 45).Box(.24f, .24f, .14f, .01f)
            .Both(mark => mark.At(.36f, .2f, -.79f).Turn(45, -24, 0).Box(.07f, .22f, .14f, .01f)));
    }, at => Vector3.Transform(at, Matrix4x4.CreateRotationZ(Angles.Radians(lean))));

    /// <summary>The cairn's heart hovers above what is left of it and sends up a beam.</summary>
    private static void Kindle(SceneObject place)
    {
        // The height of 3.9 is set on this parent, because Hover would overwrite it on the objects
        // of the meshes.
        var heart = new SceneObject("Heart", place) { LocalPosition = new(-.1f, 3.9f, .9f) };
        heart.AddMesh(CairnHeart).Object.Add(new Hover(40));
        heart.AddMesh(CairnShards).Object.Add(new Hover(-28));
        // With a rate of 12 and a longest life of 2.4, about 29 motes are alive at once, just
        // within MaxCount.
        heart.AddSwarm(new ParticleLook
        {
            Shape = Bits.Mote, Loops = true, Rate = 12, Lifetime = (1.4f, 2.4f), Speed = (.7f, 1.6f), Size = (.1f, .2f), Spread = 40,
            EmitterRadius = 1.2f, SizeAtBirth = 0, Spin = 160, MaxCount = 30, Follows = true,
            StartColor = Color.Hex(RuneGold), OtherColor = Color.Hex(0xFFF6D0),
        }, plays: true);
        LightBeam.Raise(heart, 0).Color = Color.Hex(RuneGold);
        new SceneObject("Light", place) { LocalPosition = new(.5f, 4, -.8f) }
            .Add(new Lamp { Color = Color.Hex(0xFFC050), Reach = 8, Strength = .4f });
    }

    /// <summary>The right side of the footbridge. It leans outwards, or the camera would see only its top.</summary>
    private static void Railing(Sculptor s)
    {
        s.Ink(0xE8604C, 0xB83C3C).At(0, 0, 0).Tube(8, (2.35f, .7f, -1.9f, .11f), (2.62f, 1.2f, -.7f, .11f), (2.62f, 1.2f, .8f, .11f),
            (2.35f, .7f, 1.9f, .11f));
        // The posts bend outwards with the rail: the middle one ends at (2.62, 1.22), and those at
        // z = -1 and 1 end at (2.58, 1.15). They rely on the zero position set for the rail.
        foreach (var z in new[] { -1f, 0, 1 })
            s.Ink(Wood, DarkWood).Tube(6, (2.12f, 0, z, .08f), (2.62f - z * z * .04f, 1.22f - z * z * .07f, z, .07f));
        foreach (var z in new[] { -1.9f, 1.9f })
            s.Ink(Wood, DarkWood).At(2.35f, .5f, z).Box(.38f, 1.2f, .38f, .06f).Glow(0xFFE08A).At(2.35f, 1.32f, z).Box(.4f, .44f, .4f, .08f)
                .Ink(0xE8604C, 0xB83C3C).At(2.35f, 1.54f, z).Turn(0, 45, 0).Lathe(4, (0, 0), (.3f, .01f), (0, .26f));
    }

    /// <summary>Turns its object about the upright axis and lets it bob.</summary>
    private sealed class Hover(float degreesPerSecond) : Behaviour
    {
        protected override void OnUpdate()
        {
            // The angle comes from the clock and not from adding up steps, so it doesn't drift
            // with the frame rate. The remainder is taken before the cast, which keeps the float
            // precise: after 10 seconds at 40 degrees, 400 becomes 40.
            Object.LocalRotation = Angles.Euler(0, (float)(Show.Clock.Now * degreesPerSecond % 360), 0);
            // The bob reaches .12 up and down and takes about 3.5 seconds. Objects with different
            // turning speeds still rise and fall together.
            Object.LocalPosition = Vector3.UnitY * .12f * (float)Math.Sin(Show.Clock.Now * 1.8);
        }
    }
}
