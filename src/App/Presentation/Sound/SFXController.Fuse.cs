using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

public abstract partial class SFXController<T>
{
    /// <summary>Plays a continuous entry whose pitch rises until the blast, `seconds` from now. End it with StopSFX.</summary>
    protected void PlayFuse(EventSFXData? entry, float seconds)
    {
        const float fadeIn = 0.2f, lowest = 0.75f, variation = 0.05f;
        if (entry?.ForcedAudioSource is not { } source)
            return;
        PlaySFX(entry, fadeIn);
        source.Pitch = lowest + Show.Chance.Float(-variation, variation);
        source.TweenPitch(1, seconds).Ease(Eases.InSine);
    }
}
