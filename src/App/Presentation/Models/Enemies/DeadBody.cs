/*
 * Sculpts the skeleton on which the Assassin and the potter are built; they call Sculpt first and
 * add their own parts afterwards. Sculpt makes the trunk and loincloth itself, leaves the paired
 * limbs to Limbs through Both, and ends with the skull and, if wanted, the eyes.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The body shared by the undead enemies: bones, ribs, a skull with embers and a violet loincloth.</summary>
internal static class DeadBody
{
    /// <summary>
    /// Without eyes, both the sockets and the embers are left out, so a caller can cover the face
    /// or make its own.
    /// </summary>
    public static void Sculpt(Sculptor s, bool hasEyes = true, uint cloth = DeadCloth, uint clothShade = DeadClothShade)
    {
        s.On("hips").Ink(Bone, BoneShade).At(0, .02f, 0).Size(1.2f, 1, .8f).Ball(.17f, 11, 7);
        s.On("chest").At(0, .06f, -.02f).Limb(.065f, .075f, .15f).At(0, .36f, -.04f).Limb(.075f, .065f, .3f);
        foreach (var (height, radius) in new[] { (.09f, .19f), (.2f, .24f), (.31f, .26f) })
            s.At(0, height, .02f).Turn(10, 0, 0).Size(1, 1.1f, .82f).Ring(radius, .045f, 14);
        s.At(0, .21f, .215f).Box(.08f, .3f, .05f, .025f);
        // Of the three heights in the profile only the hem lies below -.2, so the waist keeps its
        // shape. The sine moves hem points up or down by at most .09, depending on x and z, which
        // makes the edge ragged.
        s.Bent(rag => rag.On("hips").Ink(cloth, clothShade).At(0, .03f, 0).Lathe(10, (.34f, -.32f), (.28f, -.1f), (.21f, .07f)),
            at => at.Y < -.2f ? at with { Y = at.Y + .09f * MathF.Sin(at.X * 24 + at.Z * 13) } : at);
        s.Ink(0xB5764A).At(0, .08f, 0).Size(1, 1, .9f).Ring(.21f, .045f);
        s.Both(Limbs);
        Skull(s);
        if (hasEyes)
            Eyes(s);
    }

    private static void Limbs(Sculptor s)
    {
        // Tipped by 90 degrees, this bone lies across the shoulder. It belongs to the chest and so
        // stays put when the arm swings.
        s.On("chest").Ink(Bone, BoneShade).At(0, .4f, 0).Turn(0, 0, 90).Limb(.055f, .055f, .3f);
        s.On("armR").Limb(.09f, .052f, .22f).On("foreR").Limb(.07f, .05f, .18f).On("handR").Ball(.1f, 10, 6);
        s.On("legR").Limb(.09f, .06f, .19f).On("shinR").Limb(.075f, .06f, .16f).At(0, -.215f, .06f).Box(.18f, .11f, .31f, .045f);
    }

    private static void Skull(Sculptor s)
    {
        s.On("head").Ink(Bone, BoneShade).At(0, .33f, -.01f).Size(1, .95f, 1.03f).Ball(.345f, 18, 11);
        s.At(0, .11f, .11f).Box(.34f, .21f, .3f, .08f, 1.15f, 2);
        s.Painted(mouth =>
        {
            mouth.Ink(Socket, Socket).At(0, .18f, .318f).Size(.8f, 1.3f, .5f).Ball(.04f, 7, 5);
            // Five thin strips from x -.124 to .124 in the socket's dark ink: they are the gaps
            // that make the jaw look toothed.
            for (var tooth = -2; tooth <= 2; tooth++)
                mouth.At(tooth * .062f, .085f, .268f).Box(.018f, .1f, .03f, .005f);
        });
    }

    /// <summary>
    /// The ember's centre is .075 in front of the socket's, so it shows through instead of being
    /// buried in the dark ball.
    /// </summary>
    private static void Eyes(Sculptor s)
        => s.Painted(face => face.Both(eye => eye.Ink(Socket, Socket)
            .At(.14f, .31f, .26f).Turn(-10, 22, -10).Size(1, 1.15f, .6f).Ball(.118f, 12, 7)
            .Glow(DeadEye).At(.14f, .315f, .335f).Ball(.056f, 9, 6)));
}
