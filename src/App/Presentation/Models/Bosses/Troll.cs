/*
 * Builds the troll's model, a head for pictures and the figure that joins model and motion table.
 * Model's lambda runs the part methods one after another on the same sculptor. Every part picks
 * its bone and ink before its first shape, so the parts do not depend on each other's order, but
 * inside a part bone and ink carry over from line to line. Arm, Leg and Face describe the right
 * side only, and Both mirrors them to the left. Positions count from the bone, so shapes here and
 * offsets in the bone tree have to change together.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Old Mossjaw: a moss beard, one good tooth, a birch for a club, and a bird nesting on his back. Sculpted at half size.</summary>
public static partial class Troll
{
    /// <summary>
    /// Ink takes colours in pairs, such as Hide with HideShade.
    /// </summary>
    private const uint Hide = 0x8C9FB8, HideShade = 0x505C80, Belly = 0xC2C8CC, Nose = 0xD99A94, NoseShade = 0x9A6478;
    private const uint Beard = 0x74BE4C, BeardShade = 0x24664A, Lichen = 0xFFFFF4, Fur = 0x8A5A38, FurShade = 0x54362A, Rope = 0xE2BE8A;

    public static readonly BoneTree Bones = TrollPoses.Bones;

    /// <summary>
    /// Centre first, then the three radii, measured from chest and head. Both stand above Model so
    /// that they are set before it is built.
    /// </summary>
    private static readonly Dome hump = new(0, .46f, -.1f, .66f, .56f, .52f), skull = new(0, .13f, .06f, .37f, .31f, .33f);

    public static readonly Model Model = new("TrollBoss", s =>
    {
        Body(s);
        Garden(s);
        Belt(s);
        s.Both(Arm).Both(Leg);
        Head(s);
        Jaw(s);
        Bird(s);
        Birch(s);
    }, Bones) { IsLarge = true };

    /// <summary>His head alone, for pictures.</summary>
    public static readonly Model Portrait = new("TrollHead", s =>
    {
        Head(s);
        Jaw(s);
    }, Bones);

    /// <summary>
    /// The tip is measured along the club bone, beyond the trunk's end at 1.2 and within the leaves
    /// around 1.36.
    /// </summary>
    public static readonly Figure Figure =
        new(Model, TrollMotions.Table) { Size = 2.05f, WeaponBone = "club", WeaponTip = new(0, 0, 1.4f) };

    private static void Body(Sculptor s)
    {
        hump.Sculpt(s.On("chest").Ink(Hide, HideShade), 22);
        // The belly has its own bone so that poses can swell it for breathing without stretching
        // the back.
        s.On("belly").Ink(Belly, 0x7C86A2).Size(1, .86f, .94f).Ball(.52f, 20, 13);
        s.On("tail")
            .Ink(Hide, HideShade).Tube(8, (0, 0, .1f, .08f), (0, -.12f, -.2f, .055f), (0, -.06f, -.44f, .04f), (0, .1f, -.54f, .04f));
        s.Ink(Beard, BeardShade).At(0, .13f, -.55f).Turn(-20, 0, 0).Spike(.11f, .26f, 8);
    }

    private static void Arm(Sculptor s)
    {
        // At(0, 0, 0) returns to the joint after the shoulder ball; without it the limb would hang
        // from the ball's offset. Its length of .4 nearly fills the .42 to the elbow.
        s.On("armR").Ink(Hide, HideShade).At(.02f, .02f, 0).Ball(.27f, 15, 10).At(0, 0, 0).Limb(.2f, .15f, .4f, 12);
        s.Ink(Rock, RockShade).Carved(slab => slab
            .At(.1f, .22f, 0).Turn(8, 20, -26).Box(.34f, .14f, .36f, .05f, .7f)
            .At(.25f, .06f, .02f).Turn(0, -14, -62).Box(.24f, .11f, .26f, .04f, .7f));
        s.On("foreR").Ink(Hide, HideShade).Limb(.15f, .2f, .32f, 12);
        // Two ropes at the wrist, where the forearm ends at -.32 and the hand's ball reaches up to
        // -.26.
        s.Ink(Rope, 0xA9824F).At(0, -.24f, 0).Turn(6, 0, 0).Ring(.19f, .035f).At(0, -.3f, 0).Turn(-4, 0, 4).Ring(.2f, .035f);
        s.On("handR").Ink(Hide, HideShade).At(0, -.03f, 0).Size(1, 1, 1.1f).Ball(.21f, 14, 9);
        for (var finger = -1; finger <= 1; finger++)
            s.At(-.03f, -.19f, finger * .125f).Ball(.085f, 9, 6);
        // The thumb, set forward of the three fingers.
        s.At(-.13f, 0, .17f).Ball(.085f, 9, 6);
    }

    private static void Leg(Sculptor s)
    {
        s.On("legR").Ink(Hide, HideShade).Limb(.22f, .18f, .2f, 12);
        // Keeps the ink of the thigh. The foot reaches the ground in the rest pose: .56 - .08 -
        // .22 - .18 - .085 is about zero, so a change to hips, leg or box height lifts the sole or
        // sinks it.
        s.On("shinR").Limb(.18f, .17f, .12f, 12).At(.02f, -.18f, .1f).Box(.36f, .17f, .48f, .08f, .9f, 2);
        for (var toe = -1; toe <= 1; toe++)
        {
            s.Ink(Hide, HideShade).At(.02f + toe * .125f, -.19f, .35f).Ball(.08f, 9, 6);
            s.Ink(Cream, BoneShade).At(.02f + toe * .125f, -.17f, .41f).Size(1, .8f, .7f).Ball(.045f, 7, 4);
        }
    }

    private static void Head(Sculptor s)
    {
        skull.Sculpt(s.On("head").Ink(Hide, HideShade), 20);
        s.Ink(Nose, NoseShade)
            .At(0, 0, 0).Tube(12, (0, .22f, .3f, .05f), (0, .17f, .41f, .085f), (0, .1f, .49f, .125f), (0, .05f, .53f, .1f));
        // Nostrils keep the head bone and the nose colours chosen above.
        s.Both(wing => wing.At(.11f, .07f, .42f).Ball(.07f, 9, 6));
        // Outside Both on purpose of shape: this wart sits on one side of the nose only.
        s.Ink(0xB87886).At(.08f, .19f, .5f).Ball(.03f, 7, 4);
        foreach (var (x, lean) in new[] { (-.06f, 34f), (0f, 4f), (.06f, -30f) })
            s.Ink(Lichen, 0xD4DCCC).At(x, .42f, .04f).Turn(-10, 0, lean).Spike(.035f, .17f, 5);
        s.Both(Face);
    }

    private static void Face(Sculptor s)
    {
        // Socket, glow and pupil lie ever further forward, at 0, .03 and .062, so that each shows
        // in front of the last. The glow has a bone of its own, which lets a pose put out the
        // light and leave the dark socket.
        s.On("eyes").Painted(eye => eye.Ink(Socket, Socket).At(.165f, 0, 0).Turn(-16, 26, 0).Size(1.1f, 1, .6f).Ball(.085f, 12, 7));
        s.On("glint").Painted(eye => eye.Glow(0xFFE970, .9f).At(.172f, 0, .03f).Turn(-16, 26, 0).Size(1.1f, 1, .6f).Ball(.055f, 10, 6)
            .Ink(Socket, Socket).At(.172f, .004f, .062f).Ball(.022f, 7, 5));
        s.On("browR").Ink(Lichen, 0xD4DCCC).Tube(8, (-.1f, -.02f, .04f, .04f), (0, .015f, .02f, .06f), (.12f, .02f, -.04f, .05f),
            (.25f, .07f, -.08f, .005f));
        s.Tube(6, (.04f, .02f, 0, .04f), (.12f, .08f, -.03f, .035f), (.17f, .15f, -.05f, .005f));
        // The profile is drawn upwards, then turned a quarter to point sideways, and flattened
        // from front to back.
        s.On("earR").Ink(Hide, HideShade).Turn(0, 0, -90).Size(1, 1, .4f)
            .Lathe(10, (0, -.05f), (.09f, 0), (.15f, .14f), (.1f, .3f), (0, .46f));
        s.Painted(inside => inside.Ink(Nose, NoseShade).At(.04f, 0, .035f).Turn(0, 0, -90).Size(1, 1, .35f)
            .Lathe(8, (0, 0), (.095f, .11f), (.06f, .24f), (0, .34f)));
    }

    /// <summary>An underbite with the tooth in it. The beard hangs on two bones, so that it swings.</summary>
    private static void Jaw(Sculptor s)
    {
        s.On("jaw").Ink(Hide, HideShade).At(0, -.07f, .17f).Box(.62f, .2f, .48f, .1f, 1.05f, 2);
        // The tongue's top, at .05 + .036 = .086, rises past the mouth's at .02 + .05 = .07, so it
        // stays visible.
        s.Painted(mouth => mouth.Ink(0x5A2038, 0x3A1830).At(0, .02f, .16f).Size(1.3f, .25f, 1).Ball(.2f, 12, 6)
            .Ink(0xE8707E, 0xC4505E).At(0, .05f, .17f).Size(1, .3f, 1.1f).Ball(.12f, 10, 5));
        // Tooth and stump are placed without Both, which keeps the grin lopsided.
        s.Ink(White, 0xE8D49A).At(0, 0, 0).Tube(8, (.22f, 0, .36f, .07f), (.255f, .12f, .41f, .062f), (.26f, .26f, .39f, .012f));
        s.Ink(0xC9B888, 0x8E7C58).At(-.22f, .04f, .36f).Turn(8, 0, 12).Box(.08f, .07f, .07f, .02f);
        foreach (var (x, y, z, size) in BeardRim)
            s.Ink(Beard, 0x3A8A4A).At(x, y, z).Ball(size, 10, 7);
        // The function shares each point between beard and beardEnd by its depth: 0 at the root,
        // .5 at .2 down, 1 at .4. Strand tops at .02 give -.05 and the longest tip gives 1.55, so
        // values outside 0 to 1 occur.
        s.On("beard").Between("beardEnd", at => -at.Y / .4f, strands =>
        {
            foreach (var (x, z, length, curl) in BeardStrands)
            {
                // The curl changes sign along the strand, which gives it an S shape; the last
                // radius of .008 makes the point.
                strands.Ink(BeardShade, Beard).At(x, 0, z)
                    .Tube(8, (0, .02f, 0, .1f), (curl, -length * .4f, .06f, .11f),
                        (-curl, -length * .75f, .08f, .065f), (curl, -length, .1f, .008f));
            }
            // Made inside the same call, so the flowers swing with the strands around them.
            Daisy(strands, -.14f, -.1f, .19f);
            Daisy(strands, .09f, -.27f, .21f);
        });
    }

    /// <summary>
    /// Lists both sides and the middle, as Jaw is not mirrored. Keep left and right equal by hand.
    /// </summary>
    private static (float X, float Y, float Z, float Size)[] BeardRim =>
    [
        (-.34f, -.05f, .08f, .12f), (-.31f, -.11f, .24f, .12f), (-.18f, -.15f, .35f, .115f), (0, -.16f, .39f, .12f),
        (.18f, -.15f, .35f, .115f), (.31f, -.11f, .24f, .12f), (.34f, -.05f, .08f, .12f),
    ];

    private static (float X, float Z, float Length, float Curl)[] BeardStrands =>
        [(-.28f, -.08f, .34f, -.03f), (-.15f, .02f, .48f, .02f), (0, .06f, .62f, -.025f),
            (.15f, .02f, .5f, -.02f), (.28f, -.08f, .36f, .03f)];
}
