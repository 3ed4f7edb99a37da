using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The Shaman's model: a nest of feathers and bones, with a small skull that sits in it and looks around.</summary>
public static class Shaman
{
    private const uint Tan = 0xD99A68, TanShade = 0xB0704A, DarkHair = 0x7A3E6E, HairShade = 0x46244E, Coral = 0xF0604A,
        PaleTurquoise = 0x62E0CC;

    private static readonly (float Yaw, float Lean, float Length, uint Tip)[] NestFeathers =
    [
        (108, 52, .66f, White), (146, 22, .84f, Coral), (200, 18, .7f, White), (246, 48, .64f, White),
    ];

    public static readonly Model Model = new("Shaman", Sculpt, Biped.Bones);

    public static readonly Figure Figure = new(Model, HeroMotions.Table(ShamanClips.All))
    {
        WeaponTip = new(0, 0, .72f), Height = 2.4f, Footings = HeroMotions.Footings,
    };

    /// <summary>A flat feather that points up from the current place, with a tip in a second colour.</summary>
    private static void Feather(Sculptor s, float length, uint color, uint shade, uint tip)
    {
        var wide = length * .2f;
        s.Ink(color, shade).Lathe(6, (0, 0), (wide * .6f, length * .2f), (wide * .95f, length * .45f), (wide, length * .7f));
        s.Ink(tip, tip).Lathe(6, (wide, length * .7f), (wide * .82f, length * .85f), (wide * .45f, length * .96f), (0, length));
    }

    private static void Sculpt(Sculptor s)
    {
        Body(s);
        s.Both(Limbs);
        Head(s);
        Nest(s);
        Skull(s);
        Wand(s);
    }

    private static void Body(Sculptor s)
    {
        s.On("hips")
            .Ink(Ochre, OchreShade).Size(1, 1, .92f).Lathe(14, (0, -.16f), (.38f, -.18f), (.42f, -.2f), (.35f, -.04f), (.25f, .18f));
        s.Ink(White, 0xD8CDB8).At(0, -.15f, 0).Size(1, 1, .92f).Ring(.405f, .028f, 14);
        s.On("chest").Ink(Ochre, OchreShade).At(0, .2f, 0).Size(1, 1, .88f)
            .Lathe(14, (0, -.2f), (.26f, -.18f), (.28f, 0), (.26f, .2f), (.15f, .33f), (0, .35f));
        // A poncho with a hem of feathers. The feathers have no outlines: at the size of a match those would look like a saw.
        s.Ink(PaleTurquoise, Turquoise)
            .At(0, 0, -.02f).Size(1, 1, .84f).Lathe(14, (0, .26f), (.43f, .24f), (.39f, .38f), (.24f, .51f), (0, .55f));
        s.Painted(hem =>
        {
            for (var yaw = 30; yaw <= 330; yaw += 30)
            {
                var (sine, cosine) = MathF.SinCos(Angles.Radians(yaw));
                hem.At(sine * .36f, .39f, cosine * .3f - .02f).Turn(156, yaw, 0).Size(1.6f, 1, .6f);
                Feather(hem, .34f, PaleTurquoise, Turquoise, White);
            }
        });
        for (var bead = -3; bead <= 3; bead++)
        {
            s.Ink(bead % 2 == 0 ? Coral : Bone).At(bead * .066f, .33f + bead * bead * .014f, .34f - bead * bead * .011f)
                .Ball(bead == 0 ? .058f : .043f, 7, 5);
        }
        foreach (var side in new[] { -1, 0, 1 })
        {
            s.On("back").At(side * .06f, -.14f, -.03f).Turn(188, 0, side * 20).Size(1.2f, 1, .35f);
            Feather(s, .66f, PaleTurquoise, Turquoise, White);
        }
    }

    private static void Limbs(Sculptor s)
    {
        s.On("armR").Ink(Tan, TanShade).Limb(.085f, .075f, .22f);
        s.On("foreR").Limb(.075f, .075f, .16f).Ink(Bone, BoneShade).At(0, -.13f, 0).Ring(.08f, .032f, 10);
        s.Ink(Coral).At(0, -.07f, 0).Ring(.078f, .026f, 10);
        s.On("handR").Ink(Tan, TanShade).Ball(.1f, 11, 7);
        s.On("legR").Limb(.1f, .085f, .19f);
        s.On("shinR").Limb(.085f, .08f, .15f).At(0, -.205f, .06f).Box(.18f, .13f, .3f, .06f);
        s.Ink(PaleTurquoise, Turquoise).At(0, -.08f, 0).Ring(.09f, .045f, 10);
    }

    private static void Head(Sculptor s)
    {
        s.On("head").Ink(0xE8AC7A, TanShade).At(0, .27f, .03f).Size(1, .93f, .96f).Ball(.325f, 18, 11);
        s.Painted(nose => nose.Ink(Tan, TanShade).At(0, .21f, .345f).Ball(.036f, 8, 5));
        s.Ink(DarkHair, HairShade).At(0, .3f, -.04f).Turn(-34, 0, 0).Ball(.36f, 16, 8, .46f).At(0, .2f, -.09f).Ball(.31f, 14, 8);
        HeroFace.Smile(s, size: .07f);
        s.Painted(paint => paint.Ink(White, White).At(0, .41f, .305f).Turn(-26, 0, 45).Box(.06f, .06f, .02f, .008f)
            .Both(cheek => cheek.At(.15f, .155f, .292f).Ball(.024f, 6, 4).At(.2f, .17f, .266f).Ball(.024f, 6, 4)
                .At(.243f, .195f, .232f).Ball(.024f, 6, 4)));
        s.Both(curl => curl.Ink(DarkHair, HairShade).At(.31f, .34f, .04f).Ball(.135f, 10, 6).At(.35f, .17f, 0).Ball(.125f, 10, 6)
            .At(.17f, .49f, .2f).Size(1.2f, .8f, 1).Ball(.11f, 9, 6)
            .Ink(Coral).At(.37f, .02f, .02f).Ball(.055f, 8, 5).Ink(Bone, BoneShade).At(.375f, -.06f, .02f).Ball(.045f, 8, 5));
        HeroFace.Eyes(s, iris: 0x8A5220);
    }

    /// <summary>A bird's nest of straw, with a bone through it and feathers stuck in wherever there was room.</summary>
    private static void Nest(Sculptor s)
    {
        s.On("head").Ink(0xE0AE5A, WoodShade).At(0, .56f, -.06f).Turn(-8, 0, 0).Ring(.28f, .095f, 14);
        s.Ink(WoodShade, WoodShade).At(0, .56f, -.06f).Size(1, .4f, 1).Ball(.28f, 10, 5);
        s.Painted(straws =>
        {
            for (var straw = 0; straw < 12; straw++)
            {
                var (sine, cosine) = MathF.SinCos(straw * MathF.Tau / 12);
                straws.Ink(straw % 2 == 0 ? 0xFFDC90 : Ochre, Ochre).At(sine * .31f, .6f + cosine * .04f, cosine * .31f - .06f)
                    .Turn(straw % 3 * 14 + 68, straw * 30 + 62, 0).Spike(.05f, .25f, 5);
            }
        });
        s.Ink(Bone, BoneShade).At(-.2f, .6f, .04f).Turn(0, 16, -116).Limb(.04f, .04f, .3f, 6)
            .At(-.47f, .78f, .12f).Ball(.06f, 7, 5).At(-.52f, .7f, .13f).Ball(.06f, 7, 5);
        foreach (var (yaw, lean, length, tip) in NestFeathers)
        {
            var (sine, cosine) = MathF.SinCos(Angles.Radians(yaw));
            s.At(sine * .22f, .54f, cosine * .22f - .06f).Turn(lean, yaw, 0).Size(1.25f, 1, .4f);
            Feather(s, length, PaleTurquoise, Turquoise, tip);
        }
    }

    /// <summary>The skull is the bone "top", its jaw "topEnd".</summary>
    private static void Skull(Sculptor s)
    {
        s.On("top").Ink(0xFFFBEE, BoneShade).At(0, .14f, .03f).Size(1, .92f, 1).Ball(.185f, 14, 9)
            .At(0, .04f, .1f).Box(.19f, .1f, .18f, .04f);
        s.Painted(face => face.Ink(Socket, Socket).At(0, .075f, .2f).Size(.8f, 1.2f, .5f).Ball(.022f, 6, 4)
            .Both(eye => eye.Ink(Socket, Socket).At(.075f, .145f, .175f).Turn(-8, 22, 0).Size(1, 1.1f, .6f).Ball(.062f, 10, 6)
                .Glow(Spirit).At(.075f, .148f, .212f).Ball(.028f, 7, 5)));
        s.On("topEnd").Ink(Bone, BoneShade).At(0, -.245f, .14f).Box(.18f, .055f, .19f, .025f);
    }

    /// <summary>A bone with a shard between its knuckles, along the fist's forward axis.</summary>
    private static void Wand(Sculptor s)
    {
        s.On("handR")
            .Ink(Bone, BoneShade).Turn(90, 0, 0).Lathe(8, (0, -.2f), (.055f, -.17f), (.035f, -.08f), (.035f, .4f), (.06f, .5f), (0, .52f));
        s.At(.055f, 0, .5f).Ball(.062f, 8, 5).At(-.055f, 0, .5f).Ball(.062f, 8, 5);
        s.Ink(Coral).At(0, 0, .36f).Turn(90, 0, 0).Ring(.045f, .026f, 8);
        s.At(0, -.04f, .36f).Turn(200, 0, 0).Size(.4f, 1, 1);
        Feather(s, .3f, White, 0xD8CDB8, Coral);
        s.Glow(0x4FE8CC, .45f).Carved(shard => shard.At(0, 0, .68f).Turn(90, 0, 0).Lathe(4, (0, -.16f), (.1f, -.02f), (0, .24f)));
    }
}
