using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The colours and the air behind one world of the map. Ground is whatever the islands stand in: water, mist or clouds.</summary>
internal sealed record SkyLook(Surroundings Kind, Hue Sky, Hue Ground, Hue Distance, Color Billows, Color OtherBillows)
{
    private static readonly SkyLook sea = new(Surroundings.Sea,
        Pair(0x3F97E4, 0xCFF0FF), Pair(0x74D4EA, 0x2480B8), Pair(0x8FD4A8, 0x86CCD8), Color.Hex(0xE6FCFF), Color.Hex(0xB4F0FA))
    {
        Ribbon = Color.Hex(0x8CD85A),
    };

    private static readonly SkyLook mist = new(Surroundings.Mist,
        Pair(0x3E8A88, 0xEAF0C4), Pair(0xCCE0BC, 0x3C7468), Pair(0x86B48E, 0xC4DCB4), Color.Hex(0x4F9468), Color.Hex(0xD08448))
    {
        Ribbon = Color.Hex(0xF29A4E),
    };

    private static readonly SkyLook clouds = new(Surroundings.Clouds,
        Pair(0x6A54B4, 0xFFC890), Pair(0xFFD0A0, 0xB46C98), Pair(0x9870B0, 0xF0AC9C), Color.Hex(0xFFF0CC), Color.Hex(0xFFDCB0))
    {
        Ribbon = Color.Hex(0xF6C95C),
    };

    /// <summary>Behind the trophy road.</summary>
    public static readonly SkyLook Night = new(Surroundings.Clouds,
        Pair(0x171244, 0x6E4CA4), Pair(0x7458A8, 0x2A2262), Pair(0x3A2E7C, 0x62489C), Color.Hex(0xB09CE0), Color.Hex(0x9480D0))
    {
        HasStars = true,
    };

    public bool HasStars { get; private init; }

    /// <summary>The colour of the band with the world's name.</summary>
    public Color Ribbon { get; private init; }

    public static SkyLook Of(Surroundings surroundings) => surroundings switch
    {
        Surroundings.Sea => sea,
        Surroundings.Mist => mist,
        _ => clouds,
    };

    private static Hue Pair(uint top, uint bottom) => new(Color.Hex(top), Color.Hex(bottom));
}
