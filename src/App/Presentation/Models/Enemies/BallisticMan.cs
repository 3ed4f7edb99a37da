/*
 * Turns the shared undead body into a pot thrower by adding a jar, a sack and four pots, all made
 * by Pot. The pot in hand sits on the "string" bone, so poses can swell it, shake it and make it
 * vanish at the throw without touching the other three. The clips replace those of the same names
 * in DeadMotions.Table, Death among them. Figure then joins model and motions and puts the weapon
 * point on the same bone.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The potter: a jar for a belly, a sack of pots on his back, and one in hand ("string") that he shakes before throwing.</summary>
public static class BallisticMan
{
    private const uint Clay = 0xE8874A, ClayShade = 0x9A4630, Sacking = 0xC9A878, SackingShade = 0x7C5C44;

    public static readonly Model Model = new("BallisticMan", s =>
    {
        DeadBody.Sculpt(s);
        // The profile is given as pairs of radius and height. It starts at radius 0, which closes
        // the bottom, and stops at radius .27, which leaves the neck open.
        s.On("hips").Ink(Clay, ClayShade).At(0, .1f, .12f)
            .Lathe(18, (0, -.34f), (.3f, -.32f), (.47f, -.12f), (.49f, .06f), (.4f, .24f), (.27f, .33f));
        // The rim sits on the neck: .1 + .33 = .43 high, with the neck's radius of .27.
        s.At(0, .43f, .1f).Ring(.27f, .055f, 14);
        // The jar's radius here lies between .47 and .49, so rings of .465 are partly sunk in its
        // wall and stand out as bands.
        s.Painted(band =>
            band.Ink(Cream, Cream).At(0, .2f, .12f).Ring(.465f, .03f, 18).Ink(DeadCloth, DeadCloth).At(0, .1f, .12f).Ring(.465f, .04f, 18));
        s.On("head").Ink(Clay, ClayShade)
            .At(.03f, .56f, -.06f).Turn(-18, 0, -10).Lathe(14, (0, 0), (.36f, 0), (.34f, .05f), (.14f, .14f), (0, .15f));
        s.Ink(Cream).At(.065f, .74f, -.12f).Ball(.07f, 9, 6);
        s.On("back").Ink(Sacking, SackingShade).At(0, -.02f, -.34f).Size(1.15f, 1, .85f).Ball(.46f, 14, 9);
        s.At(0, .34f, -.36f).Size(1.2f, 1, .85f).Ring(.33f, .07f, 12);
        // Pot sets ink and shape only; bone, place, tilt and size must be set before the call.
        Pot(s.On("back").At(-.32f, .5f, -.34f).Turn(-8, 0, 26).Size(.8f));
        Pot(s.On("backEnd").At(.32f, .92f, -.3f).Turn(-8, 0, -28).Size(.85f));
        Pot(s.On("back").At(0, .72f, -.5f).Turn(-16, 0, 4).Size(.95f));
        Pot(s.On("string").At(0, -.1f, .16f).Turn(80, 0, 0).Size(.8f));
    }, Bones);

    /// <summary>
    /// "string*" scales the pot in hand: 1.3 when raised, up to 1.5 when drawn back and .01 in Lob,
    /// where it has left the hand. Portly doesn't name it, so it has full size there. The two
    /// waddles mirror each other: sideways shifts and leans change sign and the legs swap.
    /// </summary>
    private static readonly Pose
        Portly = Pose("""
            chest -2 0 0; head -18 0 0; armL -24 0 -46; foreL -64 0 0; armR -6 0 50; foreR -40 0 0; legL 0 -20 -14; legR 0 20 14
            """),
        Waddle = Portly.But("hips@ -.05 0 0; hips 0 14 10; chest 0 -8 -4; head -18 0 -8; legL -26 -20 -18; legR 22 20 10; back 0 0 10"),
        OtherWaddle = Portly.But("hips@ .05 0 0; hips 0 -14 -10; chest 0 8 4; head -18 0 8; legL 22 -20 -10; legR -26 20 18; back 0 0 -10"),
        Between = Portly.But("hips@ 0 .05 0; back 8 0 0"),
        Up = Portly.But("chest -12 -18 0; head -18 14 8; armL -130 0 -46; foreL -30 0 0; handL 70 0 24; string* 1.3 1.3 1.3"),
        Shaken = Up.But("hips 0 0 -4; armL -116 0 -62; handL 70 0 -24; string* 1.45 1.45 1.45"),
        Back = Up.But("hips@ 0 -.08 -.1; chest -24 -34 0; armL -180 0 -34; foreL -50 0 0; string* 1.5 1.5 1.5"),
        Lob = Portly.But("hips@ 0 .06 .12; chest 22 26 0; head -46 -20 0; armL -130 0 -4; foreL 0 0 0; back 26 0 0; string* .01 .01 .01"),
        Trip = Portly.But("hips@ 0 .1 .1; hips 34 0 0; head -44 0 0; armL -120 0 -60; armR -120 0 60; legR 60 20 14; back 30 0 0"),
        Flat = Trip.But("hips@ 0 -.06 .4; hips 84 0 0; armL -170 0 -30; armR -170 0 30; legL 50 0 -20; legR 20 0 20; back 70 0 0");

    /// <summary>
    /// Walk has no key at .67: the step from the last Between to the first Waddle closes the loop.
    /// In Attack the pot shrinks between .42 and .52, around the blow at .5, and grows back from
    /// .72 on, ready for the next throw.
    /// </summary>
    public static readonly MotionTable Motions = DeadMotions.Table.With(
        ("Idle", new PoseClip(1.6f, true, (0, Portly), (.5f, Portly.But("hips@ 0 -.04 0; foreL -44 0 0")),
            (.8f, Portly.But("foreL -80 0 0; string@ 0 0 .3; head -26 -14 0")), (1.1f, Portly.But("hips@ 0 -.03 0")))),
        ("Walk", new PoseClip(.67f, true, (0, Waddle), (.17f, Between), (.33f, OtherWaddle), (.5f, Between))),
        ("Warning", new PoseClip(1, false, (0, Portly), (.16f, Up), (.28f, Shaken), (.4f, Up), (.6f, Shaken), (.8f, Up), (1, Shaken))),
        ("Attack", new PoseClip(1, false, (0, Up), (.1f, Shaken), (.2f, Up), (.42f, Back), (.52f, Lob), (.72f, Lob), (1, Portly))),
        ("Death", new PoseClip(.4f, false, (0, Portly), (.16f, Trip), (.36f, Flat))));

    /// <summary>
    /// The point has the height of the pot in hand, y -.1, and lies .14 in front of its centre.
    /// </summary>
    public static readonly Figure Figure = new(Model, Motions) { WeaponBone = "string", WeaponTip = new(0, -.1f, .3f) };

    /// <summary>A pot with embers in its neck, around the current place.</summary>
    internal static void Pot(Sculptor s)
    {
        s.Ink(Clay, ClayShade).Lathe(12, (0, -.22f), (.15f, -.21f), (.25f, -.07f), (.24f, .07f), (.12f, .18f), (.17f, .27f), (.12f, .27f));
        // The embers start at .25, below the lip at .27, and are .13 wide against the lip's inner
        // .12, so their edge stays hidden inside the neck.
        s.Painted(paint => paint.Ink(Cream, Cream).Ring(.24f, .025f, 12).Glow(0xFFC23E).Lathe(10, (.13f, .25f), (0, .3f)));
    }
}
