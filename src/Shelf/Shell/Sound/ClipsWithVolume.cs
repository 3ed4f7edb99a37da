using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class ClipsWithVolume
{
    /// `delay` is in seconds.
    public static SoundSource PlaySfx(this AudioPlayerModel player, SoundClip clip, float volume, float delay = 0)
        => player.PlaySfx(new AudioClipData(clip, volume), delay);
}
