namespace Cairnfall.Stage;

/// Which groups are heard. Silenced sounds keep running.
public enum SoundMix { Both, Effects, Music, None }

/// All that is heard. Without a sound card everything runs the same, in silence.
public sealed class SoundDesk
{
    public SoundMix Mix { get; private set; }

    /// Where the ears are; none hears everything at full volume.
    public SceneObject? Listener { get; set; }

    public void SetMix(SoundMix mix, float seconds = 0) => Mix = mix;

    /// Opens the sound card. Tests and --mute never call it.
    public void Open() => throw new NotImplementedException();
}
