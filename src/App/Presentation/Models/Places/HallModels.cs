/*
 * Builds the walls, totem and pillars of the troll's hall out of sculpting steps. The walls and
 * the totem are finished models, while the pillar is a method that draws on the Sculptor it is
 * given, so its caller decides which model it goes into. Each wall hands its seed to
 * HeightsModels.Masonry, so a change to that method alters this hall too.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;
using static Cairnfall.App.Presentation.WoodsModels;

namespace Cairnfall.App.Presentation;

/// <summary>The models of the troll's hall.</summary>
internal static class HallModels
{
    public const uint Stone = 0x9CACBC, StoneShade = 0x4E5670;

    /// <summary>The height of a pillar's fire.</summary>
    public const float Hearth = 2.6f;

    public static readonly Model[] Walls = [Wall(1), Wall(2), Wall(3)];

    /// <summary>A tusked skull on a stump.</summary>
    public static readonly Model Totem = new("Totem", s =>
    {
        s.Ink(Bark, BarkShade).Lathe(9, (.85f, 0), (.6f, .35f), (.52f, 1.3f), (0, 1.3f));
        s.Ink(Red, DeepRed).At(0, .85f, 0).Ring(.56f, .08f, 10).Placed(0, 1.65f, 0, 1.35f, GraveModels.Skull);
        s.Both(tusk => tusk.Ink(Bone, BoneShade).Tube(6, (.4f, 1.6f, 0, .17f), (.85f, 1.75f, -.1f, .13f), (.9f, 2.3f, -.15f, .02f)));
    }) { StandsOut = true };

    /// <summary>
    /// The stone head of an ancestor, with a fire bowl for a crown. It fills two by two cells and is low for its width, so that it
    /// hides little.
    /// </summary>
    public static void Pillar(Sculptor s)
    {
        s.Ink(0x8C92A0, StoneShade).Carved(stone => stone.At(0, .2f, 0).Box(3.8f, .4f, 3.8f, .14f));
        s.Ink(Stone, StoneShade).At(0, 0, 0).Lathe(14, (1.72f, .4f), (1.7f, .9f), (1.5f, 1.7f), (1.2f, 2.2f), (0, 2.25f));
        s.Ink(0xB8BCC4, 0x7A8094).At(0, 1.12f, -1.62f).Size(1, 1.15f, .9f).Ball(.36f, 9, 6)
            .At(0, .56f, -1.5f).Box(1.7f, .36f, .6f, .14f);
        s.Both(side => side
            .Ink(0xB8BCC4, 0x7A8094).At(.58f, 1.8f, -1.3f).Turn(-20, -18, 12).Box(.95f, .26f, .4f, .1f)
            .At(1.62f, 1.35f, -.2f).Turn(0, 0, -62).Size(1, 1, .5f).Spike(.36f, .6f)
            .Glow(Spirit, .8f).At(.6f, 1.44f, -1.43f).Turn(0, -20, 10).Size(1.5f, .8f, .7f).Ball(.16f, 8, 5)
            .Ink(Bone, BoneShade).At(.66f, .7f, -1.68f).Turn(-12, 0, -14).Spike(.15f, .55f));
        // The rim, the embers and the flames below are all measured from Hearth, so they move
        // together. The embers start .03 under the rim and rise to .05 above it in the middle.
        s.Ink(0x565070, Socket).At(0, 0, 0).Lathe(12, (.5f, 2.15f), (.88f, 2.45f), (.9f, Hearth), (.74f, Hearth))
            .Ink(0xF08030, 0x6A2C30).Lathe(12, (.74f, Hearth - .03f), (0, Hearth + .05f));
        // Index 0 gives the widest and tallest flame, .26 by .95; index 3 gives .17 by .47.
        foreach (var at in Strew.Disc(4, .42f))
            s.Glow(at.Index == 0 ? 0xFFD860u : 0xF8862Cu).At(at.X, Hearth, at.Z).Spike(.26f - at.Index * .03f, .95f - at.Index * .16f);
        // Take comes before Where: seven of nine places, less index 4, leave six cushions. The
        // other order would give seven.
        foreach (var at in Strew.Ring(9, 1.2f, start: 240).Take(7).Where(at => at.Index != 4))
            s.Ink(0x74B858, MossShade).At(at.X, 2.05f - at.Luck * .2f, at.Z).Size(1, .6f, 1).Ball(.36f + .2f * at.Luck, 8, 4);
        s.Placed(1.5f, .4f, -1.5f, .6f, cap => Toadstool(cap, Cap)).Placed(-1.55f, .4f, -1.5f, .42f, cap => Toadstool(cap, Shine));
    }

    private static Model Wall(int seed) => new("HallWall", s =>
    {
        HeightsModels.Masonry(s, seed, Stone, StoneShade);
        // The moss moves with the seed, to x = -.4, 0 and .4.
        s.Ink(MossLight, MossShade).At(seed * .4f - .8f, .5f, -.35f).Size(1.2f, .4f, 1).Ball(.45f, 8, 4);
    }) { HasSpot = false };
}
