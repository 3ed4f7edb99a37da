namespace Cairnfall.Stage;

public enum SoundGroup { Effects, Music }

/// Plays clips at its object's position, on real time: a pause holds only those with RestsInPause. A null clip is silent. The
/// source stops when it is disabled or destroyed.
public sealed class SoundSource : Behaviour
{
    private readonly SoundDesk desk = Show.Sound;

    public SoundClip? Clip { get; set; }
    public float Volume { get; set; } = 1;

    /// 2 is twice as fast and an octave higher.
    public float Pitch { get; set; } = 1;
    public bool Loop { get; set; }
    public SoundGroup Group { get; set; }

    /// Makes the volume depend on the distance to the listener; false for interface sounds.
    public bool InWorld { get; set; }

    /// Also true during the delay, but not while a pause holds the clip.
    public bool IsPlaying => desk.Plays(this);

    /// Restarts the clip after `delay` seconds.
    public SoundSource Play(float delay = 0)
    {
        desk.Stop(this, onlyMain: true);
        desk.Play(this, Clip, 1, delay, isMain: true);
        return this;
    }

    /// Plays a clip on top of what is already playing. `pitch` is this clip's alone, beside that of the source.
    public void PlayOnce(SoundClip? clip, float volume = 1, float pitch = 1)
        => desk.Play(this, clip, volume, delay: 0, isMain: false, pitch);

    public void Stop() => desk.Stop(this, onlyMain: false);

    protected internal override void OnDisabled() => Stop();
}
