using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class ClipsWithVolume
{
    /// <summary>`delay` is in seconds.</summary>
    public static SoundSource PlaySfx(this AudioPlayerModel player, SoundClip clip, float volume, float delay = 0)
        => player.PlaySfx(new AudioClipData(clip, volume), delay);
}
