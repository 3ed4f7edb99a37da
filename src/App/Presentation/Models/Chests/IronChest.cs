using Cairnfall.App.Save;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.ChestParts;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>A riveted strongbox with a faceted lid, brass corners and a ruby in its lock.</summary>
public static class IronChest
{
    private const uint Plate = 0xAEBBD4, PlateShade = 0x66718F, Bar = 0x5B6484, BarShade = 0x3C425C;
    private const float LidHeight = .46f, BarX = .42f;

    public static readonly ChestModel Model = new(ChestType.Large, SculptBody, SculptLid);

    private static void SculptBody(Sculptor s)
    {
        s.Ink(Plate, PlateShade).At(0, H / 2, 0).Box(W, H - .04f, D, .05f)
            .Ink(Bar, BarShade).Frame(.1f, .16f).Frame(H - .06f, .13f)
            .Both(bar => bar.At(BarX, H / 2 - .02f, 0).Box(.15f, H - .08f, D + .06f, .03f))
            .Hollow(H - .01f, 0x2A2438)
            .Ink(Gold, GoldShade).Handles(.4f)
            .AtCorners(.11f, .06f, foot => foot.Box(.3f, .26f, .3f, .05f, .85f, 2))
            .AtCorners(H - .09f, .05f, cap => cap.Box(.24f, .19f, .24f, .05f, 1.1f, 2))
            .Ink(Steel, Iron).Both(rivets => rivets.Stud(BarX, .3f, Front - .03f).Stud(BarX, .55f, Front - .03f)
                .Stud(.18f, .1f, Front - .04f, .035f))
            .Ink(0xFFD65A, GoldShade).At(0, H - .24f, Front - .06f).Turn(0, 0, 180).Box(.5f, .44f, .12f, .06f, .55f, 2)
            .Ink(0xFF7A84, Red).Jewel(0, H - .2f, Front - .11f, .13f);
    }

    private static void SculptLid(Sculptor s)
    {
        s.Ink(0xCAD5E8, 0x8490AE).At(0, LidHeight / 2 + .03f, 0).Box(W, LidHeight, D, .06f, .76f, 2)
            .Ink(0x6C7698, BarShade).Frame(.08f, .14f).Hollow(.015f, BarShade)
            .Both(bar => bar.Bent(
                strip => strip.At(BarX, LidHeight / 2 + .05f, 0).Box(.15f, LidHeight + .04f, D + .08f, .03f),
                at => at with { Z = at.Z * (1 - at.Y * .46f), X = at.X * (1 - at.Y * .3f) }))
            .Ink(Gold, GoldShade).AtCorners(.1f, .05f, cap => cap.Box(.26f, .19f, .26f, .05f, .85f, 2))
            .At(0, .09f, Front - .06f).Box(.34f, .2f, .13f, .05f, .75f, 2)
            .Ink(Steel, Iron).Both(rivet => rivet.Stud(BarX * .9f, .32f, Front + .04f));
        foreach (var z in (float[])[-.24f, .24f])
            s.Ink(0xFFE07A, GoldShade).Both(spike => spike.At(BarX * .85f, LidHeight + .06f, z).Spike(.075f, .15f, 8));
    }
}
