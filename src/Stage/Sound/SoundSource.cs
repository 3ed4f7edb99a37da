namespace Cairnfall.Stage;

public enum SoundGroup { Effects, Music }

/// Plays clips from where its object stands. No clip is silence.
public sealed class SoundSource : Behaviour
{
    public SoundClip? Clip { get; set; }
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public bool Loop { get; set; }
    public SoundGroup Group { get; set; }

    /// Louder near the listener. Interface sounds are not.
    public bool InWorld { get; set; }

    public bool IsPlaying => throw new NotImplementedException();

    public SoundSource Play(float delay = 0) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();

    /// Over whatever it plays already.
    public void PlayOnce(SoundClip? clip, float volume = 1) => throw new NotImplementedException();
}
