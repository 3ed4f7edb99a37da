using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The Hunter's figure: a hooded triangle with a bow wider than she is, and a fox tail on the hood.</summary>
public static class Hunter
{
    public static readonly Model Model = new("Hunter", Sculpt, Bones);

    private static readonly Pose
        Stand = Rest.With(Bones, "armL -24 0 -30; foreL -44 0 0; handL 0 64 0; armR 12 0 22; foreR -44 0 0"),
        StandBreath = Breath.With(Bones, "armL -20 0 -33; foreL -48 0 0; handL 0 64 0; armR 9 0 25; foreR -50 0 0; topEnd 10 0 14"),
        Toes = Stride.With(Bones, "armL 10 0 -34; foreL -50 0 0; chest 20 10 0; legL -56 0 -2; legR 50 0 2; shinR 64 0 0"),
        Spring = Biped.Pass.With(Bones, "hips@ 0 .13 0; armL -10 0 -34; foreL -50 0 0"),
        // Side on to the target: the bow arm straight, the string at the ear.
        Aimed = Pose("""
            chest 4 62 0; head -18 -58 0; armL -88 -58 0; foreL -4 0 0; handL 0 0 0; armR -84 -30 46; foreR -96 0 0; string@ 0 0 0
            """),
        Drawn = Pose("""
            chest -2 70 0; head -16 -64 0; armL -90 -66 0; foreL -2 0 0; handL 0 0 0; armR -88 30 60; foreR -118 0 0;
            string@ 0 .46 0
            """),
        // The bow snaps straight and kicks her back.
        Loosed = Drawn.With(Bones,
            "armR -84 62 84; foreR -84 0 0; string@ 0 -.16 0; chest -12 80 -6; chest@ 0 .02 -.14; head -22 -70 0"),
        // The bow lies flat, so that five arrows fit side by side.
        Fanned = Drawn.With(Bones, "handL 0 90 0; chest 8 64 0; eyes* 1 .6 1"),
        FanLoosed = Loosed.With(Bones, "handL 0 90 0; chest -12 80 0; armL -100 -74 0"),
        Skyward = Drawn.With(Bones, "chest -12 56 -14; head -30 -52 0; armL -128 -76 0; foreL@ 0 -.12 0; armR -120 30 50"),
        SkyLoosed = Skyward.With(Bones, "string@ 0 -.04 0; armR -60 62 84; foreR -60 0 0"),
        Hooded = HeroMotions.Sitting.With(Bones, "head 20 6 4; eyes* 1 .12 1; top -50 0 0; handL 0 80 0"),
        Twirl = HeroMotions.ArmsUp.With(Bones, "hips@ 0 0 0; armL -96 -52 0; foreL@ 0 -.08 0; armR -160 0 50; legL 0 0 -8; shinL 0 0 0"),
        TwirlHop = Twirl.With(Bones, "hips@ 0 .22 0; hips 0 0 -8; shinR 80 0 0; top -30 0 30");

    private static readonly HeroClips Clips = new()
    {
        Idle = new(2, true, (0, Stand), (1, StandBreath), (1.5f, Stand), (1.58f, Stand.With(Bones, HeroFace.Blink)), (1.66f, Stand)),
        Run = Walk(0.53f, Toes, Spring),
        Aim = PoseClip.Still(Drawn),
        Casts =
        [
            ("Spell", new(0.45f, false, (0, Skyward), (0.1f, Skyward), (0.15f, SkyLoosed), (0.34f, SkyLoosed), (0.45f, Aimed))),
            ("Special", new(0.4f, false, (0, Fanned), (0.05f, FanLoosed), (0.2f, FanLoosed), (0.4f, Aimed))),
            ("Cast", new(0.4f, false, (0, Drawn), (0.05f, Loosed), (0.14f, Loosed), (0.4f, Aimed))),
        ],
        Beaten = new(0.9f, false,
            (0, HeroMotions.Jolt), (0.3f, HeroMotions.Sway), (0.62f, Hooded.With(Bones, "hips@ 0 -.46 -.06")), (0.9f, Hooded)),
        // Spins the bow. The last key unwinds the whole turns at once.
        Win = new(2.4f, true, (0, Stand), (0.25f, HeroMotions.Crouch), (0.5f, Twirl), (0.85f, TwirlHop.With(Bones, "handL 0 360 0")),
            (1.2f, Twirl.With(Bones, "handL 0 720 0")), (1.55f, TwirlHop.With(Bones, "handL 0 1080 0")),
            (1.9f, Twirl.With(Bones, "handL 0 1440 0")), (1.9f, Twirl), (2.3f, Stand)),
    };

    public static readonly MotionTable Motions = HeroMotions.Table(Clips);

    public static readonly Figure Figure = new(Model, Motions)
    {
        WeaponBone = "handL", WeaponTip = new(0, -.2f, 0), Footings = HeroMotions.Footings,
    };

    /// <summary>For the menu: the bow upright at her side, a fist on the hip.</summary>
    public static readonly Figure Posing = Figure.Posing("armL -8 -52 -22; foreL -72 0 0; handL 0 0 0; armR 12 0 52; foreR -10 0 -84");

    private static void Sculpt(Sculptor s)
    {
        s.On("hips").Ink(Leather, DarkLeather).At(0, .02f, 0).Lathe(13, (0, -.16f), (.25f, -.15f), (.27f, -.04f), (.24f, .1f), (0, .12f));
        // A cloak that widens to the ground makes the triangle. It is closed below: a roll shows it from there.
        s.On("chest").Ink(Leaf, DeepLeaf)
            .At(0, .16f, 0).Size(1, 1, .9f)
            .Lathe(15, (0, -.46f), (.24f, -.45f), (.4f, -.4f), (.46f, -.36f), (.44f, -.3f), (.34f, -.04f), (.27f, .2f), (.16f, .36f),
                (0, .38f));
        // Pale fur at hem and shoulders sets the green apart from any meadow.
        s.Ink(Cream, 0xD9BF90).At(0, -.19f, 0).Size(1, 1, .9f).Ring(.44f, .07f, 16).At(0, .3f, -.01f).Size(1.1f, 1, 1).Ring(.2f, .1f, 14);
        // The quiver's strap follows the cloak, in front and behind. So close to it, an outline would show only in places.
        foreach (var side in new[] { 1, -1 })
        {
            s.Painted(strap => strap.Ink(Leather, Leather).At(0, 0, 0).Tube(6, (.22f, .46f, 0, .04f), (.13f, .33f, side * .225f, .04f),
                (-.08f, .16f, side * .29f, .04f), (-.29f, .02f, side * .225f, .04f), (-.41f, -.05f, 0, .04f)));
        }
        s.Painted(buckle => buckle.Ink(Gold, GoldShade).At(.03f, .245f, .3f).Turn(-14, 0, 38).Box(.12f, .12f, .06f, .025f));
        s.Both(Limbs);
        Head(s);
        Hood(s);
        Quiver(s);
        Bow(s);
    }

    private static void Limbs(Sculptor s)
    {
        s.On("armR").Ink(Leaf, DeepLeaf).Limb(.11f, .095f, .22f);
        s.On("foreR").Ink(Cream, 0xD9BF90).Limb(.085f, .08f, .13f).Ink(Leather, DarkLeather)
            .At(0, -.13f, 0).Lathe(10, (0, -.07f), (.085f, -.06f), (.115f, .06f), (.09f, .07f), (0, .07f));
        s.On("handR").Ink(Leather, DarkLeather).Ball(.105f, 11, 7);
        s.On("legR").Ink(0x6B5A48).Limb(.115f, .1f, .19f);
        s.On("shinR").Ink(Leather, DarkLeather).Lathe(11, (.09f, -.24f), (.1f, -.12f), (.14f, .0f), (.12f, .03f), (0, .03f));
        s.Ink(DarkLeather).At(0, -.205f, .06f).Box(.19f, .15f, .32f, .07f);
    }

    private static void Head(Sculptor s)
    {
        s.On("head").Ink(Skin, SkinShade).At(0, .27f, .03f).Size(1, .93f, .96f).Ball(.325f, 18, 11);
        s.Painted(nose => nose.Ink(0xF2A886, 0xD88868).At(0, .21f, .345f).Ball(.036f, 8, 5));
        s.Painted(face => face.Both(cheek => cheek
            .Ink(0xF29A7A, 0xF29A7A).At(.2f, .18f, .262f).Turn(0, 36, 0).Size(1, .6f, .3f).Ball(.05f, 7, 4)));
        HeroFace.Smile(s, size: .052f);
        HeroFace.Eyes(s, iris: 0x2E6E44);
        // Copper hair with a fringe looks out of the hood.
        s.On("head").Ink(0xD9722E, 0x9C4420);
        s.Painted(cap => cap.At(0, .29f, .02f).Turn(-24, 0, 0).Ball(.338f, 16, 8, .5f));
        foreach (var (x, y, lean) in new[] { (-.17f, .47f, 30f), (-.03f, .51f, 10f), (.12f, .49f, -16f), (.22f, .43f, -34f) })
            s.Painted(curl => curl.At(x, y, .262f).Turn(122, 0, lean).Spike(.1f, .22f));
    }

    private static void Hood(Sculptor s)
    {
        s.On("head").Ink(Leaf, DeepLeaf).At(0, .29f, -.02f).Turn(-100, 0, 0).Ball(.4f, 18, 9, .5f);
        s.At(0, .17f, -.17f).Ball(.32f, 16, 9);
        s.Ink(Cream, 0xD9BF90).At(0, .29f, .01f).Turn(76, 0, 0).Ring(.37f, .055f, 18);
        s.Both(ear => ear.Ink(Leaf, DeepLeaf).At(.23f, .6f, -.06f).Turn(-6, 0, -24).Size(1, 1, .6f).Spike(.12f, .25f, 6)
            .Ink(DeepLeaf, DeepLeaf).At(.285f, .76f, -.075f).Turn(-6, 0, -24).Size(1, 1, .6f).Spike(.055f, .12f, 6));
        // The fox tail swings behind.
        s.On("top").Ink(0xE8792E, 0xB04A22)
            .At(0, -.12f, -.24f).Turn(-128, 0, 0).Lathe(10, (0, -.04f), (.1f, .02f), (.2f, .24f), (.17f, .36f), (0, .46f));
        s.On("topEnd").Ink(Cream, 0xE8C9A0)
            .At(0, -.56f, -.5f).Turn(-150, 0, 0).Lathe(10, (0, -.1f), (.165f, -.02f), (.13f, .12f), (0, .3f));
    }

    private static void Quiver(Sculptor s)
    {
        s.On("chest").Ink(Leather, DarkLeather)
            .At(.12f, .2f, -.36f).Turn(-12, 0, -26).Lathe(10, (0, -.34f), (.1f, -.33f), (.13f, .26f), (.1f, .28f), (0, .26f));
        foreach (var (x, z, color) in new[] { (.2f, -.42f, Cream), (.28f, -.38f, Red), (.24f, -.46f, Cream) })
            s.Ink(color).At(x + .02f, .54f, z).Turn(-12, 0, -26).Box(.05f, .2f, .12f, .015f);
    }

    /// <summary>The bow stands across the fist; the string is a bone of its own, pulled along the arm, and bends the bow.</summary>
    private static void Bow(Sculptor s)
    {
        const float bends = .4f;
        s.On("handL").Between("string", at => bends * at.Z * at.Z / (.75f * .75f), bow =>
        {
            bow.Ink(0xC4864A, 0xC4864A).Tube(7,
                (0, .12f, -.76f, .03f), (0, -.04f, -.46f, .046f), (0, -.08f, 0, .054f), (0, -.04f, .46f, .046f), (0, .12f, .76f, .03f));
            bow.Ink(Gold, GoldShade).At(0, .13f, .78f).Ball(.055f, 8, 5).At(0, .13f, -.78f).Ball(.055f, 8, 5);
        });
        s.Ink(Cream, Cream);
        foreach (var side in new[] { 1, -1 })
        {
            s.Between("string", at => 1 - (1 - bends) * MathF.Abs(at.Z) / .75f, half => half
                .At(0, .13f, .375f * side).Turn(90, 0, 0).Lathe(4, (.014f, -.39f), (.014f, 0), (.014f, .39f)));
        }
    }
}
