/*
 * Puts together four weapons from simple shapes, placed by hand around an upright axis, and
 * defines the trim that lets one weapon serve many items. The trim's two colours go to ribbons,
 * eyes and the charm, whose shape also decides the sword's blade through Blades. Charm inks the
 * sculptor itself, so whatever follows it must choose its ink again. Rod and Wand begin without a
 * place of their own and need a sculptor that stands at the origin.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The colours of an item's charm and ribbons, and the charm's shape.</summary>
public readonly record struct Trim(uint Light, uint Shade, Charm Charm);

/// <summary>The heroes' weapons for item cards: stouter than in a match, upright, facing -z and about 2 units long.</summary>
public static class WeaponModels
{
    public static void Bow(Sculptor s, Trim trim)
    {
        // The limbs are mirrored in height by the sign of end. Both start at (-.42, 0), so they
        // join at the grip.
        foreach (var end in (int[])[1, -1])
        {
            s.Ink(0xE0A060, WoodShade).At(0, 0, 0).Tube(10, (-.42f, 0, 0, .1f), (-.39f, end * .3f, 0, .115f), (-.2f, end * .62f, 0, .095f),
                (.1f, end * .82f, 0, .07f), (.14f, end * .98f, 0, .055f));
            s.Ink(Gold, GoldShade).At(.13f, end * 1, 0).Ball(.1f, 12, 8).At(-.41f, end * .22f, 0).Ring(.115f, .04f);
            // The limb leans about 31 degrees between heights .3 and .62, so a turn of 32 sets the
            // ribbon square to it.
            s.Ink(trim.Light, trim.Shade).At(-.27f, end * .52f, 0).Turn(0, 0, end * -32).Size(1, 1.5f, 1).Ring(.095f, .04f);
        }
        s.Ink(Leaf, DeepLeaf).At(-.42f, 0, 0).Lathe(12, (0, -.2f), (.13f, -.2f), (.145f, 0), (.13f, .2f), (0, .2f));
        s.Ink(Cream, Cream).At(0, 0, 0).Tube(6, (.12f, .86f, 0, .026f), (.3f, 0, 0, .026f))
            .Tube(6, (.12f, -.86f, 0, .026f), (.3f, 0, 0, .026f));
        // The arrow sets no place and relies on the origin left by the string. It starts at .34,
        // just behind the string's bend at .3, and runs towards -x; the quarter turn below points
        // the charm the same way, as its head.
        s.Ink(Cream, 0xD9BF90).Tube(8, (.34f, 0, -.16f, .042f), (-.72f, 0, -.16f, .042f));
        s.At(-.88f, 0, -.18f).Turn(0, 0, 90).Size(.33f).Charm(trim);
        foreach (var side in (int[])[1, -1])
            s.Ink(trim.Light, trim.Shade).At(.2f, side * .1f, -.16f).Turn(0, 0, side * 38).Size(2, .55f, .3f).Ball(.1f, 10, 6);
    }

    public static void Sword(Sculptor s, Trim trim)
    {
        Blades.Add(s, trim);
        // The guard's tube reaches up to about -.31 and so covers the blade's foot at -.36. The
        // last At returns to the origin, because the tube at the start of the lambda sets no
        // place.
        s.Ink(Gold, GoldShade).At(0, 0, 0).Both(guard => guard.Tube(10, (0, -.42f, 0, .11f), (.26f, -.41f, 0, .09f), (.43f, -.33f, 0, .08f))
            .At(.45f, -.31f, 0).Ball(.115f, 12, 8).At(0, 0, 0));
        s.At(0, -.98f, 0).Ball(.14f, 12, 8).At(0, -.4f, 0).Turn(0, 0, 45).Box(.3f, .3f, .22f, .05f);
        // The wraps are the whole grip, with no rod inside. They are .11 apart and about .16 high,
        // so they overlap; a wider step would leave holes.
        for (var wrap = 0; wrap < 3; wrap++)
            s.Ink(Red, DeepRed).At(0, -.6f - wrap * .11f, 0).Turn(0, 0, 10).Size(1, .75f, 1).Ball(.105f, 10, 6);
        s.At(0, -.4f, -.16f).Size(.24f).Charm(trim);
    }

    public static void Rod(Sculptor s, Trim trim)
    {
        s.Ink(0xE0A060, WoodShade).Lathe(12, (0, -1), (.07f, -.98f), (.08f, -.1f), (.11f, .16f), (0, .18f));
        s.Ink(0x6C88FF, 0x3240A4).Lathe(12, (0, -.62f), (.115f, -.6f), (.115f, -.2f), (0, -.18f));
        // The outer rings cover the ends of the sleeve at -.62 and -.18. The prongs are measured
        // from the origin, hence the At before them.
        s.Ink(Steel, SteelShade).At(0, -.62f, 0).Ring(.11f, .04f).At(0, -.19f, 0).Ring(.11f, .04f).At(0, -1, 0).Ball(.125f, 12, 8)
            .At(0, .1f, 0).Lathe(14, (0, -.08f), (.11f, -.06f), (.22f, .1f), (.17f, .14f), (0, .1f))
            .At(0, 0, 0)
            .Both(prong => prong.Tube(8, (.12f, .16f, 0, .07f), (.37f, .32f, 0, .07f), (.43f, .58f, 0, .05f), (.36f, .8f, 0, .01f)));
        s.Ink(0xFF8AC4, 0xE070A8).At(0, -.02f, 0).Ring(.11f, .05f);
        s.At(0, .7f, 0).Size(.44f).Charm(trim);
    }

    public static void Wand(Sculptor s, Trim trim)
    {
        s.Ink(Bone, BoneShade).Lathe(12, (0, -.86f), (.12f, -.82f), (.075f, -.6f), (.075f, -.1f), (.13f, .1f), (0, .12f))
            .Both(knuckle => knuckle.At(.09f, -.88f, 0).Ball(.125f, 12, 8));
        // Three rings .045 thick lie .09 apart, so they touch and make one band.
        s.Ink(0x62E0CC, Turquoise).At(0, -.5f, 0).Ring(.08f, .045f).At(0, -.32f, 0).Ring(.08f, .045f);
        s.Ink(0xF0604A).At(0, -.41f, 0).Ring(.08f, .045f);
        s.Both(side => side.Ink(0x62E0CC, Turquoise).At(.08f, -.02f, .08f).Turn(0, 0, -118).Size(1, 1, .3f)
            .Lathe(8, (0, 0), (.1f, .14f), (.145f, .36f))
            .Ink(White, White).Lathe(8, (.145f, .36f), (.11f, .5f), (0, .62f)));
        s.At(0, .84f, .04f).Size(.36f).Charm(trim);
        s.Ink(0xFFFBEE, BoneShade).At(0, .26f, -.03f).Size(1, .9f, .9f).Ball(.29f, 16, 10).At(0, .04f, -.11f).Box(.3f, .2f, .26f, .06f);
        // The glow must lie further forward than the socket: its front is at -.32, the socket's
        // near -.29.
        s.Painted(face => face.Ink(Socket, Socket).At(0, .12f, -.26f).Size(.8f, 1.2f, .5f).Ball(.035f, 8, 5)
            .Both(eye => eye.Ink(Socket, Socket).At(.115f, .25f, -.245f).Turn(0, -22, 0).Size(1, 1.1f, .5f).Ball(.09f, 12, 7)
                .Glow(trim.Light).At(.115f, .25f, -.285f).Ball(.035f, 8, 5)));
    }
}
