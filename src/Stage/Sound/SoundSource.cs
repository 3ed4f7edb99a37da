namespace Cairnfall.Stage;

public enum SoundGroup { Effects, Music }

/// Plays clips from where its object stands, on real time: a pause does not stop it. No clip is silence.
/// Falls silent when it is switched off or destroyed.
public sealed class SoundSource : Behaviour
{
    private readonly SoundDesk desk = Show.Sound;

    public SoundClip? Clip { get; set; }
    public float Volume { get; set; } = 1;

    /// 2 is twice as fast and an octave higher.
    public float Pitch { get; set; } = 1;
    public bool Loop { get; set; }
    public SoundGroup Group { get; set; }

    /// Louder near the listener. Interface sounds are not.
    public bool InWorld { get; set; }

    /// Also while it waits for its delay to pass.
    public bool IsPlaying => desk.Plays(this);

    /// From the beginning, after so many seconds.
    public SoundSource Play(float delay = 0)
    {
        desk.Stop(this, onlyMain: true);
        desk.Play(this, Clip, 1, delay, isMain: true);
        return this;
    }

    /// Over whatever it plays already.
    public void PlayOnce(SoundClip? clip, float volume = 1) => desk.Play(this, clip, volume, delay: 0, isMain: false);

    public void Stop() => desk.Stop(this, onlyMain: false);

    protected internal override void OnDisabled() => Stop();
}
