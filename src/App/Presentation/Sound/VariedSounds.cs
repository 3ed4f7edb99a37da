using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Repeated sounds, of which no two are quite alike.</summary>
internal static class VariedSounds
{
    private const float Softest = 0.85f;

    extension(SoundSource source)
    {
        /// <summary>`variation` is the largest shift up or down; 1 is an octave. At 0 the clip keeps its notes and its loudness.</summary>
        public void PlayVaried(AudioClipData clip, float variation, float pitch = 1)
        {
            var loudness = variation > 0 ? Show.Chance.Float(Softest, 1) : 1;
            source.PlayOnce(clip.Clip, clip.Volume * loudness, pitch * (1 + Show.Chance.Float(-variation, variation)));
        }
    }
}
