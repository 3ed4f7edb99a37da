/*
 * Builds the look and the movement of one enemy on the shared biped skeleton, to which it adds a
 * jaw and three bells as bones. Model sculpts onto those bones, the private poses move them,
 * Motions times the poses into clips, and Figure joins model and motions. Static fields are set
 * from top to bottom, so each must stay below the ones it reads, with Bones first and Figure last.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The enemies' shaman: three bells on a yoke over his head, and a jaw that hangs to his chest when he sings.</summary>
public static class Gravesinger
{
    /// <summary>
    /// Each row gives a bone, its parent and its offset from that parent. The bells sit .06 under
    /// the centre line of the yoke, which Model draws through heights 1.72 and 1.36, hence 1.66 and
    /// 1.3. If the yoke moves, these rows must move with it.
    /// </summary>
    public static readonly BoneTree Bones = Biped.Bones.With("""
        jaw    head  0 .06 .06
        bell   back  0 1.66 -.06
        bellL  back  -.62 1.3 -.06
        bellR  back  .62 1.3 -.06
        """);

    public static readonly Model Model = new("Gravesinger", s =>
    {
        DeadBody.Sculpt(s);
        s.On("jaw").Painted(throat => throat.Ink(Socket, Socket).At(0, -.02f, .1f).Box(.26f, .26f, .2f, .05f));
        s.Ink(Bone, BoneShade).At(0, -.25f, .17f).Turn(-16, 0, 0).Box(.22f, .34f, .2f, .08f, 1.5f, 2);
        s.Both(side => side.At(.15f, -.02f, .08f).Limb(.04f, .045f, .16f).At(.06f, -.08f, .21f).Spike(.03f, .08f, 4));
        s.On("hips").Ink(0x3E5E8E, 0x242C58).At(0, .04f, 0).Lathe(14, (.46f, -.5f), (.36f, -.22f), (.25f, .08f));
        s.Ink(Gold, GoldShade).At(0, -.44f, 0).Ring(.445f, .035f);
        s.On("chest").Ink(DeadCloth, DeadClothShade)
            .At(0, 0, -.02f).Size(1.1f, 1, .85f).Lathe(14, (.42f, .16f), (.38f, .36f), (.16f, .52f));
        // The hood sets no ink and takes the cloth colours chosen for the chest, so no other ink
        // may come between the two steps.
        s.On("head").At(0, .4f, -.06f).Turn(-30, 0, 0).Ball(.365f, 16, 7, .5f);
        s.On("back").Both(half => half.Ink(WoodShade, DarkWood)
            .Tube(7, (.1f, -.3f, -.04f, .05f), (.2f, .5f, -.22f, .055f), (.26f, 1.1f, -.12f, .05f), (.3f, 1.56f, -.06f, .045f))
            .Ink(Wood, WoodShade)
            .Tube(7, (0, 1.72f, -.06f, .065f), (.32f, 1.6f, -.06f, .06f), (.62f, 1.36f, -.06f, .055f), (.84f, 1.48f, -.06f, .01f)));
        Bell(s.On("bell").Size(1.15f));
        s.Both(side => Bell(side.On("bellR")));
    }, Bones);

    /// <summary>
    /// But keeps every value it is not given: Glide still holds Sway's arms, and a change to Sway
    /// reaches all the poses here.
    /// </summary>
    private static readonly Pose
        Sway = Pose.Read(Bones, """
            hips 0 0 4; chest 4 0 5; head -26 0 8; back -6 0 0; jaw -10 0 0; armL -30 0 -24; foreL -70 0 0; armR -30 0 24; foreR -70 0 0;
            bell 0 0 -18; bellL 0 0 -18; bellR 0 0 -18
            """),
        Glide = Sway.But("hips@ -.04 -.03 0; hips 0 8 6; legL -30 0 0; legR 26 0 0; bell 20 0 -28; bellL 20 0 -28; bellR 20 0 -28"),
        Ring = Sway.But("""
            hips 0 0 0; chest -8 0 9; head -30 0 -4; jaw@ 0 -.1 .04; jaw -24 0 0; armL -30 0 -130; foreL -30 0 0; armR -30 0 110;
            foreR -30 0 0; bell 0 0 -54; bellL 0 0 -54; bellR 0 0 -54; bell* 1.2 1.2 1.2; bellL* 1.2 1.2 1.2; bellR* 1.2 1.2 1.2
            """),
        OtherRing = Ring.Mirror(Bones),
        Sing = Sway.But("""
            hips 0 0 0; hips@ 0 -.06 .12; chest 22 0 0; head -52 0 0; jaw@ 0 -.18 .06; jaw -6 0 0; armL -90 0 -30; foreL 0 0 0;
            armR -90 0 30; foreR 0 0 0; bell -70 0 0; bellL -70 0 0; bellR -70 0 0
            """),
        Thrown = Sway.But("chest -20 -14 -8; head -34 20 14; armL -40 0 -60; armR -30 0 64; bell 40 0 30; bellL 40 0 30; bellR 40 0 30");

    /// <summary>
    /// The warning ends on OtherRing and the attack starts on it, so the two join without a jump.
    /// In the attack the bells swap sides every .14 seconds up to .42, then Sing is reached at .53
    /// and held until .7.
    /// </summary>
    public static readonly MotionTable Motions = new EnemyClips(
        Idle: new(1.6f, true, (0, Sway), (.8f, Sway.Mirror(Bones))),
        Walk: new(.8f, true, (0, Glide), (.4f, Glide.Mirror(Bones))),
        Warning: new(1, false, (0, Sway), (.18f, Ring), (.36f, OtherRing), (.6f, Ring), (1, OtherRing)),
        Attack: new(.9f, false, (0, OtherRing), (.14f, Ring), (.28f, OtherRing), (.42f, Ring), (.53f, Sing), (.7f, Sing), (.9f, Sway)),
        Hit: EnemyClips.Reel(Thrown, Sway),
        Fall: PoseClip.Still(Thrown)).ToTable(Bones, [.. DeadMotions.UpperBody, "bell", "bellL", "bellR"]);

    public static readonly Figure Figure = new(Model, Motions) { WeaponBone = "jaw", WeaponTip = new(0, 0, .35f), Height = 3.2f };

    /// <summary>A bell that hangs from the current place.</summary>
    private static void Bell(Sculptor s)
    {
        // The profile starts in the middle of the mouth, runs out to the rim and climbs to the
        // crown. Place and size come from the caller, which is how the middle bell gets its 1.15.
        s.Ink(0xFFD65A, GoldShade)
            .Lathe(12, (0, -.3f), (.2f, -.36f), (.19f, -.31f), (.135f, -.22f), (.11f, -.09f), (.04f, -.03f), (0, .02f));
        // The clapper reaches down to -.46, a tenth below the rim at -.36, so that it shows from
        // the side.
        s.Ink(IronShade, Socket).Lathe(7, (0, -.46f), (.055f, -.41f), (.02f, -.3f));
    }
}
