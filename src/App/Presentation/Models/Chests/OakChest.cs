using Cairnfall.App.Save;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.ChestParts;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Oak planks under dark iron bands, with a brass lock.</summary>
public static class OakChest
{
    private const uint Band = 0x8C97B2, BandShade = 0x565E78;
    private const float LidHeight = .5f, BandX = .52f;

    public static readonly ChestModel Model = new(ChestType.Medium, SculptBody, SculptLid);

    private static void SculptBody(Sculptor s)
    {
        s.Ink(DarkWood, DarkWood).At(0, H / 2, 0).Box(W - .08f, H - .04f, D - .08f);
        for (var plank = 0; plank < 3; plank++)
            s.Ink(plank == 1 ? 0xB9783Fu : 0xC98A4Cu, 0x94592C).Frame(.19f + plank * .215f, .2f, beyond: 0);
        s.Ink(Band, BandShade).Frame(.06f, .13f).Frame(H - .05f, .11f).Handles(.38f)
            .Both(band => band.At(BandX, H / 2 - .02f, 0).Box(.19f, H - .06f, D + .07f, .03f))
            .Hollow(H - .01f)
            .Ink(Steel, Iron).Both(rivets => rivets.Stud(BandX, .25f, Front - .035f).Stud(BandX, .55f, Front - .035f))
            .Ink(0xFFD65A, GoldShade).At(0, H - .2f, Front - .06f).Box(.36f, .38f, .1f, .05f, 1.15f, 2)
            .Keyhole(H - .22f, Front - .11f);
    }

    private static void SculptLid(Sculptor s)
    {
        s.Ink(0xA86A36, 0xA86A36).Vault(0, W - .03f, D - .06f, LidHeight - .03f);
        for (var plank = 0; plank < 6; plank++)
        {
            var degrees = 22 + plank * 27.2f;
            var at = OnVault(0, degrees, LidHeight - .05f, D - .1f);
            s.Ink(plank % 2 == 0 ? 0xD89C5Au : 0xC98A4Cu, 0xA86A36).At(at.X, at.Y, at.Z).Turn(degrees - 90, 0, 0)
                .Box(W, .1f, .235f, .035f, steps: 2);
        }
        s.Ink(Band, Band).Both(band => band.Vault(BandX, .19f, D + .1f, LidHeight + .06f))
            .Ink(Band, BandShade).Frame(.07f, .12f).Hollow(.015f, DarkWood).Ink(Steel, Iron);
        foreach (var degrees in (float[])[28, 62, 96, 130])
        {
            var at = OnVault(BandX, degrees, LidHeight + .055f, D + .09f);
            s.Both(rivet => rivet.Stud(at.X, at.Y, at.Z));
        }
        s.Ink(0xFFE07A, Gold).At(0, .08f, Front - .06f).Box(.22f, .22f, .11f, .05f, .8f, 2);
    }
}
