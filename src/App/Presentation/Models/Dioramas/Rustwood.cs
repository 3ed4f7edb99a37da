/*
 * Builds five islands, each by a public method that fills the scene object it is given. Each
 * method calls InMist first for the ground, then puts its landmark model, then the plants, figures
 * and lights around it. The landmark models are private fields in their own coordinates, with the
 * front towards negative z. Lights and props use the scene's coordinates, so they don't follow
 * when a model is moved. Deck gives planks and ropes of the bridge one common curve.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.DioramaProps;
using static Cairnfall.App.Presentation.IslandGrounds;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The five islands in the mist. Each leaves its front left free for the cairn.</summary>
internal static class Rustwood
{
    private const uint Bark = 0x9A6440, BarkShade = 0x54362E, DeepMoss = 0x4E8A48, BrightMoss = 0x9CCB58, Pond = 0x3FB4B8;

    private static readonly Model arch = new("MossyArch", s =>
    {
        s.Both(side =>
        {
            // Blocks of .82 at steps of .8 overlap by .02, so no gap shows. They stand at x 1.55,
            // the radius of the arch, so its ends come down on them.
            for (var i = 0; i < 3; i++)
                side.Ink(0xC3C6D2, RockShade).Block(1.55f, i * .8f, 0, new(1.25f - i * .09f, .82f, 1.25f - i * .06f), i * 7 - 6, .97f);
        });
        // Here the circle stands upright, with 0 degrees at the top. Seven stones share 180
        // degrees at steps of about 25.7, and starting three steps before 0 brings the fourth to
        // the top. That angle is only nearly 0, so a range picks out the taller keystone.
        s.Around(7, 1.55f, (x, y, angle) => s.Ink(0xCFD0DC, 0x8C8EA2).Carved(stone
            => stone.At(x, 2.4f + y, 0).Turn(0, 0, -angle).Box(.62f, angle is > -5 and < 5 ? 1.3f : 1.05f, 1.15f, .1f, 1.4f)), -77.1f, 180);
        s.Ink(BrightMoss, DeepMoss).Around(5, 1.95f, (x, y, _) => s.Clump(x, 2.42f + y, -.05f, .62f, .55f), -62, 120)
            .Clump(1.8f, .2f, -.5f, .6f, .6f).Clump(-1.9f, 1.6f, -.3f, .42f, .6f);
        foreach (var (x, top, leaves) in new[] { (-1.3f, 3.6f, 6), (-.6f, 4, 4), (.7f, 4, 5), (1.5f, 3.5f, 3) })
        {
            // Each leaf hangs .27 below the last and is slightly smaller. At z -.66 they are just
            // in front of the stones, which reach to about -.58.
            for (var i = 0; i < leaves; i++)
                s.Ink(0x78C24E, DeepMoss).At(x + i % 2 * .1f, top - i * .27f, -.66f).Size(1, 1.1f, .5f).Ball(.19f - i * .012f, 8, 5);
        }
        s.HangLantern(0, 3.4f, 0, .5f);
    });

    private static readonly Model gateway = new("Gateway", s => Greenhollow.Walk(s, (.1f, -3.8f, .6f), (.7f, -1.8f, .7f), (.5f, .8f, .8f),
        (.2f, 3.4f, .6f)));

    private static readonly Model trunk = new("HollowTrunk", s =>
    {
        s.Ink(Bark, BarkShade).Lathe(18, (2, -.1f), (1.6f, .5f), (1.4f, 1.8f), (1.3f, 3.2f), (1.5f, 4));
        // The roots start at 228 degrees and span 317, which leaves out the stretch around 180.
        // That is the front, where the hollow opens.
        s.Around(6, 1, (x, z, _) => s.At(0, 0, 0).Tube(8, (x * 1.1f, 3.6f, z * 1.1f, .34f), (x * 1.2f, 1.6f, z * 1.2f, .38f),
            (x * 1.7f, .35f, z * 1.7f, .42f), (x * 2.6f, 0, z * 2.6f, .16f)), 228, 317);
        s.At(0, 0, 0).Tube(8, (-1, 2.6f, -.3f, .4f), (-2.2f, 3.3f, -.6f, .24f), (-3.3f, 3.4f, -.7f, .1f))
            .Tube(8, (1, 2.4f, -.3f, .4f), (2.1f, 2.9f, -.7f, .24f), (3.1f, 3.2f, -.9f, .1f));
        s.Ink(0xD8602E, 0x8E3430).Clump(.3f, 4.6f, .8f, 1.4f, .7f).Clump(-1.9f, 4.2f, .5f, .95f).Clump(2, 4.1f, .6f, 1)
            .Ink(0xF08A38, 0xB04A2E).Clump(-.9f, 4.9f, -.1f, 1).Clump(1.1f, 4.6f, -.3f, .9f).Clump(-1.3f, 4, -.7f, .75f)
            .Ink(0xF9B844, 0xD06E30).Clump(.1f, 4.25f, -1, .8f).Clump(1.5f, 3.9f, -.9f, .55f).Clump(-.3f, 5.3f, -.4f, .55f);
        // A ring lies flat until turned, so 90 of the 99 degrees stand it up and the other 9 match
        // the lean of the hollow below. Its stretched z thus becomes its height, .78 * 1.5 = 1.17,
        // to frame a hollow of .8 by 1.2.
        s.Ink(0xC89058, Bark).At(0, .85f, -1.52f).Turn(99, 0, 0).Size(1, 1, 1.5f).Ring(.78f, .15f, 18);
        s.Painted(hollow => hollow.Ink(0x4A2430, 0xFF9A3A).At(0, .85f, -1.4f).Turn(9, 0, 0).Size(.8f, 1.2f, .26f).Ball(1, 16, 10));
        s.HangLantern(0, 1.85f, -1.75f, .3f).HangLantern(-2.9f, 3.35f, -.7f).HangLantern(-2, 3.2f, -.6f, .7f)
            .HangLantern(2.7f, 3.05f, -.85f, .55f);
    });

    private static readonly Model bridge = new("CrookedBridge", s =>
    {
        // The brown bed runs under the water along the same course but wider, so it shows as a
        // bank on both sides. Keep the points of both trails in step.
        s.Trail(0x7A5A40, .01f, (.2f, 3.4f, .8f), (0, .8f, 1.05f), (.7f, -1.8f, .95f), (.5f, -3.8f, .85f))
            .Trail(Water, .03f, (.2f, 3.4f, .65f), (0, .8f, .9f), (.7f, -1.8f, .8f), (.5f, -3.9f, .72f)).Fall(.5f, -4.05f, -1.5f);
        s.Trail(WaterLight, .06f, (.1f, -.2f, .04f), (.5f, -1.2f, .12f), (.7f, -2, .04f));
        s.Ink(0xB0B0C4, 0x62607E).Block(-2.6f, 0, .9f, new(2.3f, 2.2f, 2.4f), 8, .8f).Block(2.7f, 0, .7f, new(2.1f, 1.5f, 2.4f), -10, .82f)
            .Stone(1.9f, .2f, -.9f, .5f).Ink(BrightMoss, DeepMoss).Clump(-2.6f, 2.15f, .9f, 1.15f, .24f)
            .Clump(2.7f, 1.48f, .7f, 1.1f, .24f);
        for (var i = 0; i < 10; i++)
        {
            // Leaving out plank 6 makes the hole. Deck falls by .075 a plank and sags by up to .5
            // between the ends: 2.2 at plank 0, about 1.36 at 4.5 and 1.525 at 9, which meets the
            // rocks of heights 2.2 and 1.5. The tilt grows from -26 to 10 degrees to follow that
            // sag.
            if (i != 6)
                s.Ink(i % 2 == 0 ? 0xDDA868u : 0xC48A50u, WoodShade)
                    .At(i * .43f - 1.9f, Deck(i), .4f).Turn(-14, i * 37 % 20 - 10, i * 4 - 26)
                    .Box(.37f, .14f, 1.45f);
        }
        foreach (var z in new[] { -.35f, 1.1f })
        {
            s.Ink(Bark, BarkShade).Pole(.12f, new(-1.95f, 1.7f, z), new(-2.15f, 3.3f, z)).Pole(.12f, new(2, 1, z), new(2.3f, 2.6f, z));
            s.Ink(0xF0D6A0)
                .At(0, 0, z).Tube(6, (-2.1f, 3.1f, 0, .05f), (-.8f, 2.4f, 0, .05f), (.8f, 2.1f, 0, .05f), (2.25f, 2.45f, 0, .05f));
            // The fractional planks come from x: (-.8 + 1.9) / .43 is about 2.5 and (.45 + 1.9) /
            // .43 about 5.5, so the cords end on the deck.
            s.Pole(.035f, new(-.8f, 2.4f, z), new(-.8f, Deck(2.5f), z)).Pole(.035f, new(.5f, 2.1f, z), new(.45f, Deck(5.5f), z));
        }
    });

    private static readonly Model kiln = new("Kiln", s =>
    {
        s.Patch(0x8A6A4C, .6f, -.1f, 2.5f, 2.7f, .04f);
        // These numbers must equal those of the half ball in the next statement, or the bricks
        // would float or sink in.
        var dome = new Dome(.7f, 0, .9f, 2, 2.4f, 1.9f);
        s.Ink(0xC8845A, 0x6E4438).At(.7f, 0, .9f).Size(2, 2.4f, 1.9f).Ball(1, 22, 10, .5f);
        // Multiplying and taking the remainder scatters the bricks without chance, over angles
        // from 100 to 259 around the front. Brick 4 gets 100 + 212 % 160 = 152 and 14 + 76 % 48 =
        // 42.
        for (var i = 0; i < 16; i++)
            dome.On(s.Ink(i % 2 == 0 ? 0xE0A070u : 0xA86448u), 100 + i * 53 % 160, 14 + i * 19 % 48).Box(.55f, .14f, .3f);
        // The profile turns inwards at the rim and ends .15 lower on the axis, which makes the
        // chimney look open. Its top is at 2.95, and Kiln puts the smoke straight above at 3.2.
        s.Ink(0x8C8698, 0x544E68)
            .Carved(flue => flue.At(.7f, 2.2f, .9f).Lathe(8, (.62f, 0), (.46f, .6f), (.56f, .75f), (.36f, .75f), (0, .6f)));
        // The stones run from -105 to 105 degrees around the top and so frame the mouth. Higher
        // ones sit further back, as the dome curves away.
        s.Ink(Rock, RockShade).Around(7, .8f, (x, y, _) => s.Stone(.6f + x, .25f + y * 1.1f, -1.02f + y * .22f, .27f, 1), -105, 245);
        s.Painted(fire => fire.Glow(0xFF7A2E).At(.6f, .25f, -.9f).Turn(12, 0, 0).Size(.7f, .85f, .25f).Ball(1)
            .Glow(FlameCore).At(.6f, .05f, -1.15f).Spike(.28f, .75f).At(.32f, .05f, -1.12f).Spike(.16f, .42f));
        s.Ink(0x4A4458, 0x28223A).Around(6, .4f, (x, z, _) => s.Stone(2.2f + x, .15f, -2.2f + z, .3f)).Stone(2.2f, .5f, -2.2f, .34f);
    });

    private static readonly Model smoke = new("Smoke", s => s.Ink(0xF4F0F4, 0xB0A8C4).Clump(0, 0, 0, .36f, 1).Clump(.25f, .6f, 0, .5f, 1)
        .Clump(-.1f, 1.3f, 0, .62f, .9f).Cloud(-.7f, 2.05f, 0, .72f)) { CastsShadow = false };

    /// <summary>
    /// At the heights of the band the cloth has radii of about .78 and .64, so the band lies some
    /// .02 outside it and stays visible. The poles cross on the axis at 1.925, just over the
    /// cloth's tip at 1.9.
    /// </summary>
    private static readonly Model tent = new("Tent", s => s
        .Ink(0xF7E7C4, 0xC8A070).Carved(cloth => cloth.Lathe(7, (1.1f, 0), (.12f, 1.9f)))
        .Ink(0xD8543F).Carved(band => band.Lathe(7, (.8f, .62f), (.66f, .9f)))
        .Ink(WoodShade).Around(3, .25f, (x, z, _) => s.Pole(.05f, new(-x, 1.5f, -z), new(x, 2.35f, z)))
        .Ink(Socket).At(0, 0, -.85f).Turn(22, 0, 0).Size(1, 1, .4f).Spike(.36f, .95f));

    private static readonly Model pond = new("Pond", s =>
    {
        s.Patch(0x7A5A40, .9f, -.4f, 2.85f, 2.75f, .04f).Patch(Pond, .9f, -.4f, 2.65f, 2.55f, .05f)
            .Patch(0x62D0CC, 1, -.6f, 2.1f, 1.9f, .06f);
        s.Ink(0xC3C6D2, RockShade).Around(7, 2.75f, (x, z, angle) => s.Stone(.9f + x, .1f, z - .4f, .3f + angle % 3 * .08f), -60, 260);
        // The large leaf is .16 high in its middle, and LilyPond seats the frog at the same x and
        // z at .18.
        s.Ink(0x6CC25A, 0x3F8F45).At(.9f, .06f, 0).Lathe(18, (1.35f, 0), (1.42f, .16f), (1.3f, .14f), (0, .1f));
        s.Ink(Bark, BarkShade)
            .At(0, 0, 0).Tube(9, (-2.3f, -.1f, 1.8f, .6f), (-2.4f, 1.2f, 1.9f, .36f), (-1.9f, 2.6f, 1.9f, .3f), (-1.3f, 3.8f, 2, .2f));
        s.Ink(0xA6CF58, 0x4E8A48).Clump(-1.4f, 4.2f, 2, 1.05f, .7f).Clump(-2.4f, 3.8f, 1.8f, .8f).Clump(-.3f, 3.9f, 1.8f, .85f)
            .Clump(-1.3f, 3.7f, 1.3f, .7f);
        s.Around(9, 1.6f, (x, z, angle) =>
        {
            // The limit is a fraction, so a strand gets three to six clumps: at 80 degrees, 80 % 3
            // = 2 gives five. Each hangs .36 lower and is .025 smaller.
            for (var i = 0; i < 3 + angle % 3; i++)
                s.Ink(0xB8DC68, 0x5E9A4C).Clump(x * 1.05f - 1.35f + i % 2 * .07f, 3.5f - i * .36f, 1.9f + z * .6f, .25f - i * .025f, 1.3f);
        }, 80, 226);
    });

    public static void MossyArch(SceneObject set)
        => set.InMist().Put(gateway).Put(arch, .5f, 0, .5f, 1.05f, 10).Put(RustTree, -2.7f, 0, 1.8f, 1.2f)
        .Put(GoldTree, 3, 0, 2, 1).Put(RustBush, 3.2f, 0, -.9f).Sow(Plants.Mushroom, 3, (2.3f, -2.3f), (1.9f, -2.8f))
        .Sow(Plants.Fern, 2, (-3.4f, -.2f), (-.9f, -3.3f)).Light(Flame, .5f, 2.2f, -.3f);

    public static void HollowTrunk(SceneObject set) => set.InMist().Put(trunk, .4f, 0, 1.1f).Put(Plants.Mushroom, 2.8f, 0, -1.4f, 5.5f)
        .Sow(Plants.Mushroom, 3, (2.2f, -2.3f), (3.4f, -.7f), (-.6f, -3.1f)).Put(Bush, -3.1f, 0, .8f, 1.1f)
        .Sow(Plants.Fern, 2, (-3.5f, -.4f), (1.2f, -3.2f)).Light(Flame, .4f, .9f, -1.6f, 3.5f, 1.2f);

    /// <summary>
    /// The first two trees stand on the bridge's rocks, so their heights of 2.2 and 1.5 repeat the
    /// heights of those blocks.
    /// </summary>
    public static void CrookedBridge(SceneObject set) => set.InMist().Put(bridge).Put(RustTree, -2.9f, 2.2f, 1.5f, .82f)
        .Put(Pine, 3, 1.5f, 1.4f, .85f).Put(GoldTree, -.9f, 0, 3.2f, 1.05f).Sow(Plants.Mushroom, 3, (2.6f, -2), (2.2f, -2.6f))
        .Sow(Plants.Fern, 2, (3.3f, -1.2f), (-1, -3.3f));

    public static void Kiln(SceneObject set) => set.InMist().Put(kiln).Put(smoke, .7f, 3.2f, .9f).Put(tent, -2.6f, 0, .7f, 1.05f, -15)
        .Put(Wayside.Logs, 3.1f, 0, -.4f, .72f, 30).Put(Pine, 2.8f, 0, 2.2f, 1.2f).Put(RustTree, -1.7f, 0, 2.9f, 1)
        .Put(Wayside.Stump, -.2f, 0, -3, .55f).Light(0xFF8A2E, .6f, .6f, -1.9f, 3, 1.2f);

    public static void LilyPond(SceneObject set) => set.InMist().Put(pond).Pose(Frog.Queen(FrogSkin.All[0]), new(.9f, .18f, 0), .78f, 200)
        .Put(Shore.Lily, 0, .08f, -1.9f, 1.7f, 90).Put(Shore.Lily, 2.2f, .08f, -1.6f, 1.4f)
        .Sow(Rushes, 1.3f, (3.4f, .8f), (2.7f, 1.9f), (-1.9f, .1f)).Put(RustBush, -3.3f, 0, .3f)
        .Put(RustTree, 2, 0, 3.1f, .9f);

    /// <summary>The height of the bridge at a plank.</summary>
    private static float Deck(float plank) => 2.2f - plank * .075f - .5f * MathF.Sin(plank / 9 * MathF.PI);
}
