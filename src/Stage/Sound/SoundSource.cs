namespace Cairnfall.Stage;

public enum SoundGroup { Effects, Music }

/// <summary>
/// Plays clips at its object's position, on real time: a pause holds only those with RestsInPause. A null clip is silent. The
/// source stops when it is disabled or destroyed.
/// </summary>
public sealed class SoundSource : Behaviour
{
    private readonly SoundDesk desk = Show.Sound;

    public SoundClip? Clip { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>2 is twice as fast and an octave higher.</summary>
    public float Pitch { get; set; } = 1;
    public bool Loop { get; set; }
    public SoundGroup Group { get; set; }

    /// <summary>Makes the volume depend on the distance to the listener; false for interface sounds.</summary>
    public bool InWorld { get; set; }

    /// <summary>Also true during the delay, but not while a pause holds the clip.</summary>
    public bool IsPlaying => desk.Plays(this);

    /// <summary>Restarts the clip after `delay` seconds.</summary>
    public SoundSource Play(float delay = 0)
    {
        desk.Stop(this, onlyMain: true);
        desk.Play(this, Clip, 1, delay, isMain: true);
        return this;
    }

    /// <summary>Plays a clip on top of what is already playing. `pitch` is this clip's alone, beside that of the source.</summary>
    public void PlayOnce(SoundClip? clip, float volume = 1, float pitch = 1)
        => desk.Play(this, clip, volume, delay: 0, isMain: false, pitch);

    public void Stop() => desk.Stop(this, onlyMain: false);

    protected internal override void OnDisabled() => Stop();
}
