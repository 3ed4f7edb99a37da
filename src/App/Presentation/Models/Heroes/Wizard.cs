using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The Wizard's model: a tall hat on two boots, a pink beard, and a crystal that floats over the rod.</summary>
public static class Wizard
{
    private const uint Robe = 0x4F68E0, RobeShade = 0x3240A4, Beard = 0xFFB3D4, BeardShade = 0xE070A8, Silver = 0xEEF3FF;

    /// <summary>From the fist to the middle of the crystal, in units.</summary>
    private const float CrystalAt = 1.16f;

    public static readonly Model Model = new("Wizard", Sculpt, Biped.Bones);

    public static readonly Figure Figure = new(Model, HeroMotions.Table(WizardClips.All).With(("Dash", WizardClips.Dash)))
    {
        WeaponBone = "string", WeaponTip = new(0, 0, CrystalAt), Height = 2.8f, Footings = HeroMotions.Footings,
    };

    private static void Sculpt(Sculptor s)
    {
        Body(s);
        s.Both(Limbs);
        Head(s);
        Hat(s);
        Rod(s);
    }

    private static void Body(Sculptor s)
    {
        s.On("hips").Ink(Robe, RobeShade).Size(1, 1, .92f).Lathe(15, (0, -.16f), (.36f, -.18f), (.41f, -.2f), (.37f, -.02f), (.31f, .2f));
        s.Ink(Silver, SteelShade).At(0, -.18f, 0).Size(1, 1, .92f).Ring(.4f, .04f, 16);
        s.On("chest").Ink(Robe, RobeShade).At(0, .2f, 0).Size(1, 1, .9f)
            .Lathe(15, (0, -.2f), (.33f, -.18f), (.33f, 0), (.29f, .2f), (.17f, .34f), (0, .36f));
        s.Ink(Leather, DarkLeather).At(0, .02f, 0).Size(1, 1, .92f).Ring(.335f, .04f, 16);
        // The spell book on his back is what the camera sees while he runs away from it.
        s.On("back").Ink(0xC2457E, 0x7E2A5A).At(0, -.24f, -.1f).Turn(0, 0, 10).Box(.38f, .44f, .15f, .04f);
        s.Ink(Cream, 0xD9BF90).At(.025f, -.235f, -.1f).Turn(0, 0, 10).Box(.36f, .46f, .08f, .015f);
        s.Ink(Gold, GoldShade).At(0, -.24f, -.175f).Turn(0, 0, 55).Box(.13f, .13f, .04f, .015f);
    }

    /// <summary>The mittens sit on the forearms, so that the rod on "handL" can slide through the fist.</summary>
    private static void Limbs(Sculptor s)
    {
        s.On("armR").Ink(Robe, RobeShade).Limb(.105f, .105f, .22f);
        s.On("foreR").Lathe(11, (0, -.13f), (.15f, -.15f), (.115f, -.03f), (.1f, .04f), (0, .08f));
        s.Ink(Silver, SteelShade).At(0, -.145f, 0).Ring(.14f, .028f, 12);
        s.Ink(Skin, SkinShade).At(0, -.23f, 0).Ball(.1f, 11, 7);
        s.On("legR").Ink(RobeShade).Limb(.1f, .09f, .19f);
        s.On("shinR").Ink(0xC2457E, 0x7E2A5A).Lathe(11, (.11f, -.22f), (.105f, -.1f), (.135f, 0), (0, .02f));
        s.At(0, -.18f, .08f).Size(1, .78f, 1.6f).Ball(.135f, 12, 7).At(0, -.19f, .24f).Turn(52, 0, 0).Spike(.07f, .2f, 7);
        s.Ink(Silver, SteelShade).At(0, -.055f, .41f).Ball(.04f, 7, 5);
    }

    private static void Head(Sculptor s)
    {
        s.On("head").Ink(Skin, SkinShade).At(0, .27f, .03f).Size(1, .93f, .96f).Ball(.325f, 18, 11);
        s.Ink(0xF7A68A, 0xE08468).At(0, .19f, .37f).Size(1, .9f, 1).Ball(.078f, 11, 7);
        s.Ink(Beard, BeardShade).At(0, .2f, -.09f).Size(1.08f, .9f, 1).Ball(.33f, 14, 8);
        s.At(0, .08f, .17f).Turn(172, 0, 0).Size(1.15f, 1, .8f)
            .Lathe(13, (0, -.08f), (.22f, -.03f), (.27f, .1f), (.2f, .3f), (.09f, .48f), (0, .6f));
        s.Both(side => side
            .Ink(0xFFD0E6, Beard).At(.05f, .135f, .35f).Turn(0, 18, -104).Size(1, 1, .8f).Spike(.075f, .29f, 8)
            .At(.08f, .425f, .3f).Turn(0, 30, -91).Spike(.05f, .22f, 6)
            .Ink(Beard, BeardShade).At(.26f, .16f, .08f).Turn(0, 0, -140).Spike(.11f, .26f, 7));
        HeroFace.Eyes(s, iris: 0x3C4FB8);
    }

    /// <summary>
    /// The brim is pushed back, or it would hide the face from above. The cone leans forward again and curls to the side,
    /// or from behind it would point straight at the camera. Its tip follows "topEnd".
    /// </summary>
    private static void Hat(Sculptor s)
    {
        s.On("top").Ink(Robe, RobeShade).At(0, -.17f, .01f).Turn(-24, 0, 0)
            .Lathe(20, (0, -.03f), (.5f, -.06f), (.57f, -.04f), (.55f, 0), (.34f, .04f), (0, .05f));
        s.Ink(Silver, SteelShade).Ring(.565f, .028f, 20);
        s.Ink(0xFF8AC4, BeardShade).At(0, -.08f, -.01f).Turn(-18, 0, 0).Size(1, 1.5f, 1).Ring(.32f, .05f, 18);
        s.Between("topEnd", at => at.Y / .5f, hat => hat.Bent(Cone, Curl));
        var tip = Curl(new Vector3(0, .8f, -.2f));
        s.On("topEnd").Ink(Gold, GoldShade).At(tip.X, tip.Y - .22f, tip.Z + .04f).Ball(.075f, 9, 6);
    }

    private static void Cone(Sculptor s)
    {
        s.Ink(0x6C88FF, Robe).At(0, -.17f, .01f).Turn(-12, 0, 0)
            .Lathe(16, (.35f, -.02f), (.3f, .2f), (.235f, .4f), (.175f, .58f), (.125f, .74f), (.075f, .88f), (0, 1.02f));
        s.Painted(stars =>
        {
            Star(stars, 0, .2f, .205f, 0, .1f);
            Star(stars, -.06f, .15f, -.325f, 192, .11f);
            Star(stars, .21f, .24f, -.13f, 105, .07f);
            Star(stars, -.23f, .2f, -.03f, -85, .07f);
        });
    }

    private static Vector3 Curl(Vector3 at)
    {
        var droop = 1.1f * MathF.Pow(MathF.Max(0, at.Y - .28f), 2);
        return at + new Vector3(droop, -.25f * droop, .3f * MathF.Max(0, at.Y + .1f));
    }

    private static void Star(Sculptor s, float x, float y, float z, float yaw, float size)
    {
        for (var ray = 0; ray < 5; ray++)
            s.Glow(0xFFE39A, .35f).At(x, y, z).Turn(z > 0 ? -28 : -8, yaw, ray * 72).Size(1, 1, .5f).Spike(size * .42f, size, 4);
    }

    /// <summary>The rod lies along the fist's forward axis. The crystal has its own bone, "string", so that it can bob and spin.</summary>
    private static void Rod(Sculptor s)
    {
        s.On("handL").Ink(Wood, DarkWood).Turn(90, 0, 0).Lathe(8, (0, -.76f), (.04f, -.74f), (.045f, .6f), (.06f, .74f), (0, .76f));
        s.Ink(Silver, SteelShade).At(0, 0, .72f).Turn(90, 0, 0).Lathe(10, (0, -.08f), (.06f, -.06f), (.12f, .06f), (.09f, .08f), (0, .05f));
        for (var prong = 0; prong < 3; prong++)
        {
            var (sine, cosine) = MathF.SinCos(prong * MathF.Tau / 3);
            s.At(sine * .09f, cosine * .09f, .78f).Turn(90 - cosine * 26, sine * 26, 0).Spike(.035f, .19f, 5);
        }
        s.On("string").Glow(0x8FD8FF, .45f)
            .Carved(crystal => crystal.At(0, 0, CrystalAt).Turn(90, 0, 0).Lathe(5, (0, -.22f), (.135f, -.03f), (.12f, .08f), (0, .25f)));
    }
}
