using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Falls, rocks and clouds where water meets the sky. Falls and rocks are 2 units wide; the water lies at +z.</summary>
public static class BrinkModels
{
    private static readonly Tones Light = new(0xFBE8DC, 0xDCA8C8, 0xB888B8), Dusk = new(0xC08CA4, 0x7C5890, 0x644478);

    /// <summary>A river pours over the edge, towards the camera, and turns to mist.</summary>
    public static readonly Model[] Falls = [Fall(1), Fall(2)];

    /// <summary>The rock on which the water lies, with stones along its edge.</summary>
    public static readonly Model[] Ledges = [Ledge(1), Ledge(2), Ledge(3)];

    /// <summary>The edge of a fall from behind, where the water runs away from the camera.</summary>
    public static readonly Model Weir = new("Weir", s => s.Painted(water =>
    {
        water.Ink(0xB4E8F0, 0x8CD4E4).Tube(8, (-1.1f, -.05f, .05f, .2f), (0, -.03f, .08f, .22f), (1.1f, -.05f, .05f, .2f));
        foreach (var at in Strew.Rows(4, 1))
            water.Ink(0xF4FAFC, 0xDDF4FA).At(at.X, .13f, at.Luck * .2f - .1f).Size(1.4f, .3f, .6f).Ball(.16f + .1f * at.Luck, 9, 5);
    })) { CastsShadow = false, HasOutline = false };

    public static readonly Model[] Stones = [Heap(1), Heap(2), Heap(3)];

    public static readonly Model[]
        Clouds = [Cloud(1, 4, Light), Cloud(2, 5, Light), Cloud(3, 3, Light)],
        DuskClouds = [Cloud(4, 4, Dusk), Cloud(5, 5, Dusk), Cloud(6, 3, Dusk)];

    /// <summary>One broad sheet with streaks of foam.</summary>
    private static Model Fall(int seed) => new("Fall", s => s.Painted(water =>
    {
        water.Ink(0xB0D8F0, seed == 1 ? 0x58BCE0u : 0x64C4E4u).At(0, 0, 0).Size(3, 1, 1).Tube(14,
            (0, -.24f, .6f, .34f), (0, -.24f, .05f, .36f), (0, -.7f, -.32f, .36f), (0, -2.4f, -.52f, .35f), (0, -5.2f, -.6f, .36f));
        foreach (var at in Strew.Rows(7, 1))
        {
            var (luck, other) = (Strew.Luck(at.Index + seed * 7), Strew.Luck(at.Index * 5 + seed));
            water.Ink(luck > .4f ? 0xF8FCFDu : 0x98DCF0u, luck > .4f ? 0xF8FCFDu : 0x98DCF0u).At(at.X + luck * .2f - .1f, 0, 0).Tube(5,
                (0, .08f, .1f, .02f), (0, -.5f - other, -.66f, .05f + .05f * luck), (0, -1.3f - luck * 3 - other, -.9f, .015f));
            water.Ink(0xFFFFFF, 0xDDF4FA).At(at.X, .06f, .1f - luck * .25f).Size(1.4f, .45f, .8f).Ball(.08f + .13f * other, 8, 5);
        }
        foreach (var at in Strew.Rows(3, 1))
            water.Ink(0xF8ECF0, 0xDCC0DC).At(at.X * 1.1f, -4.8f - at.Luck * .6f, -.75f).Size(1, .75f, 1)
                .Ball(.42f + .4f * Strew.Luck(at.Index + seed * 3), 12, 7);
    })) { CastsShadow = false, HasOutline = false };

    /// <summary>Blocks of uneven depth.</summary>
    private static Model Ledge(int seed) => new("Ledge", s =>
    {
        foreach (var at in Strew.Rows(2, 1))
        {
            var (luck, other) = (Strew.Luck(at.Index + seed * 5), Strew.Luck(at.Index + seed * 9 + 4));
            s.Ink(0xA08884, HeightsModels.Haze).Carved(rock => rock.At(at.X, 0, .6f - other * .2f).Turn(0, other * 50, 0)
                .Lathe(7, (0, -3 - 2.6f * luck), (.5f, -2.9f - 2.4f * luck), (.78f, -1.3f - luck), (.86f, -.4f), (0, -.03f)));
            s.Ink(0x8C747C, HeightsModels.Haze).Carved(rock => rock.At(at.X + .5f, 0, .3f).Turn(0, luck * 70, 0)
                .Lathe(6, (0, -1.8f - other * 1.4f), (.34f, -1.6f - other), (.5f, -.7f), (.44f, -.06f)));
        }
    }) { CastsShadow = false };

    private static Model Heap(int seed) => new("BrinkStones", s => s.Carved(stones =>
    {
        foreach (var at in Strew.Rows(3, 1))
        {
            var luck = Strew.Luck(at.Index + seed * 11);
            stones.Ink(luck > .5f ? 0xBCB4B4u : 0xA49CA8u, 0x685C78).At(at.X * .95f, .02f, luck * .8f - .4f).Turn(0, luck * 90, 0)
                .Size(1, .78f, .9f).Ball(.3f + .42f * Strew.Luck(at.Index * 3 + seed), 8, 5);
        }
    }).Ink(0x94C860, 0x58985A).At(seed * .5f - 1, .34f, .1f).Size(1.3f, .4f, 1).Ball(.26f, 8, 4)) { CastsShadow = false };

    /// <summary>Each puff has a rim in its own shade: a larger one behind it, as seen by the match's camera.</summary>
    private static Model Cloud(int seed, int puffs, Tones tones) => new("Cloud", s =>
    {
        foreach (var at in Strew.Disc(puffs, 1.15f))
        {
            var radius = .5f + .5f * Strew.Luck(at.Index + seed * 5);
            var (x, y, z) = (at.X * 1.5f, radius * .3f, at.Z * .6f);
            s.Ink(tones.Light, tones.Base).At(x, y, z).Size(1, .74f, 1).Ball(radius, 18, 9, .2f)
                .Ink(tones.Shade, tones.Shade).At(x, y - .24f, z + .2f).Size(1, .74f, 1).Ball(radius + .09f, 18, 9, .2f);
        }
    }) { CastsShadow = false, HasOutline = false, HasSpot = false };
}
