using Cairnfall.App.Shell;

namespace Cairnfall.App.Presentation;

public static class CollectibleSounds
{
    /// <summary>Coins collected in quick succession climb the Pentatonic.</summary>
    public static readonly AudioClipData[] Coins = [.. Enumerable.Range(3, 7).Select(Coin)];

    /// <summary>Two edges touch, and the coin rings.</summary>
    private static AudioClipData Coin(int step) => Sounds.Sound(0.4f,
    [
        .. Timbre.Iron.Struck(4300, 0.12f, 0.25f), .. Timbre.Iron.Struck(4950, 0.2f, 0.3f, at: 0.05f),
        .. Timbre.Chime.Struck(Pentatonic.Pitch(step), 0.36f, at: 0.05f), .. Timbre.Chime.Struck(Pentatonic.Pitch(step - 5), 0.16f, 0.4f),
    ]);
}
