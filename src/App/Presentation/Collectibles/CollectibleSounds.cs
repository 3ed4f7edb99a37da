using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The pickup sounds of collectibles.
public static class CollectibleSounds
{
    /// Coins collected in quick succession climb this scale.
    public static readonly AudioClipData[] Coins = [Coin(0), Coin(2), Coin(4), Coin(7), Coin(9), Coin(12), Coin(14)];

    /// `up` is in semitones.
    private static AudioClipData Coin(int up) => Sounds.Sound(0.4f,
        new SoundLayer { Seconds = 0.08f, Tone = 1, Pitch = Sounds.Note(64 + up) },
        new SoundLayer { At = 0.06f, Seconds = 0.3f, Tone = 1, Pitch = Sounds.Note(69 + up) },
        new SoundLayer { At = 0.06f, Seconds = 0.2f, Tone = 0.2f, Pitch = Sounds.Note(107), Fall = 7 });
}
