using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The helper that a hero raises: a small hornless skeleton in the Shaman's turquoise, with a sprout and a bone club.</summary>
public static class BoneFriend
{
    public static readonly Model Model = new("BoneFriend", s =>
    {
        DeadBody.Sculpt(s, hasEyes: false, Turquoise, DeepTurquoise);
        s.Painted(face =>
            face.Both(eye => eye.Ink(Socket, Socket).At(.14f, .3f, .26f).Turn(-10, 22, 10).Size(1, 1.15f, .6f).Ball(.118f, 12, 7)
            .Glow(Spirit).At(.14f, .305f, .33f).Ball(.07f, 9, 6)));
        Kerchief(s);
        s.On("handR").Ink(Bone, BoneShade).Turn(90, 0, 0).Lathe(8, (0, -.2f), (.07f, -.16f), (.05f, 0), (.07f, .6f), (0, .66f));
        s.At(0, .09f, .66f).Ball(.125f, 9, 6).At(0, -.09f, .66f).Ball(.125f, 9, 6);
    }, Bones);

    private static readonly Pose
        Buried = Pose("hips@ 0 -1.9 0; armL -170 0 -10; armR -170 0 10"),
        Sprung = HeroMotions.ArmsUp.With(Bones, "hips@ 0 .7 0; armL -150 0 -50; armR -150 0 50");

    /// <summary>It stands upright and runs like a hero, unlike the skeletons among the enemies.</summary>
    private static readonly MotionTable Motions = DeadMotions.Table.With(
        ("Idle", Idle),
        ("Walk", Walk(0.53f, Stride, Pass)),
        ("Spawn", new PoseClip(.5f, false, (0, Buried), (.24f, Sprung), (.4f, HeroMotions.Crouch), (.5f, Rest))));

    public static readonly Figure Figure = new(Model, Motions) { Size = .62f, WeaponTip = new(0, 0, .66f), Height = 2.8f };

    private const uint Cap = 0x2F9080, CapShade = 0x195C58, CapeShade = 0x10464A;

    /// <summary>A cap, a scarf and a short cape, in a deeper turquoise than the Shaman's feathers: the camera sees little else.</summary>
    private static void Kerchief(Sculptor s)
    {
        s.On("head").Ink(Cap, CapShade).At(0, .35f, -.03f).Turn(-26, 0, 0).Ball(.37f, 16, 7, .54f);
        s.Ink(Cream, 0xD9BF90).At(0, .4f, -.05f).Turn(-26, 0, 0).Ring(.355f, .05f, 16);
        s.Ink(0x8CE05A, Leaf).At(0, .84f, -.16f).Limb(.03f, .04f, .16f, 5);
        s.Both(leaf => leaf.At(.17f, .9f, -.16f).Turn(14, 0, 24).Size(1, .3f, .6f).Ball(.2f, 8, 5));
        s.On("chest").Ink(Cap, CapShade).At(0, .46f, 0).Turn(6, 0, 0).Ring(.2f, .09f, 14);
        s.On("back").Ink(DeepTurquoise, CapeShade)
            .Between("backEnd", at => (-at.Y - .18f) / .5f, cloth => Cloth.Hang(cloth, top: .22f, bottom: .36f, length: .62f, torn: .06f));
    }
}
