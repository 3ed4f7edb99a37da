namespace Cairnfall.Stage;

/// Mixes all voices into the sound card's buffer.
public sealed class Mixer
{
    private const int MostVoices = 96;

    /// Leaves room for the five or six sounds of one blow, so that the limiter seldom has to act.
    private const float Headroom = 0.6f;

    /// The change of volume from one sample to the next when the whole mix goes silent or comes back: 30 ms in all, without a click.
    private const float FadeStep = 1 / (0.03f * 2 * SoundClip.FullRate);

    private readonly List<Voice> voices = [];
    private readonly Lock gate = new();
    private readonly Limiter limiter = new();
    private volatile bool isSilent, isHeld;
    private float volume = 1;

    public bool IsSilent { set => isSilent = value; }

    /// While true, silenced voices stay where they are, for a game that stands still.
    public bool IsHeld { set => isHeld = value; }

    /// At the limit the oldest voice that does not loop is dropped; the oldest of all would be the music.
    internal void Add(Voice voice)
    {
        lock (gate)
        {
            if (voices.Count == MostVoices)
                voices.RemoveAt(Math.Max(0, voices.FindIndex(static old => !old.Loops)));
            voices.Add(voice);
        }
    }

    /// Interleaved samples, left first.
    public void Fill(Span<float> stereo)
    {
        stereo.Clear();
        if (isHeld && volume == 0)
            return;
        lock (gate)
        {
            foreach (var voice in voices)
                voice.AddTo(stereo);
            voices.RemoveAll(static voice => voice.IsOver);
        }
        foreach (ref var sample in stereo)
            sample *= Headroom;
        limiter.Apply(stereo);
        var step = isSilent ? -FadeStep : FadeStep;
        foreach (ref var sample in stereo)
        {
            volume = Math.Clamp(volume + step, 0, 1);
            sample *= volume;
        }
    }
}
