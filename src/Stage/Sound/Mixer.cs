namespace Cairnfall.Stage;

/// <summary>Mixes all voices into the sound card's buffer.</summary>
public sealed class Mixer
{
    private const int MostVoices = 96;

    /// <summary>Leaves room for the five or six sounds of one blow, so that the limiter seldom has to act.</summary>
    private const float Headroom = 0.6f;

    /// <summary>The change of volume per sample when the whole mix goes silent or comes back: 30 ms in all, without a click.</summary>
    private const float FadeStep = 1 / (0.03f * 2 * SoundClip.FullRate);

    private readonly List<Voice> voices = [];
    private readonly Lock gate = new();
    private readonly Limiter limiter = new();
    private volatile bool isSilent, isHeld;
    private float volume = 1;

    public bool IsSilent { set => isSilent = value; }

    /// <summary>While true, silenced voices stay where they are, for a game that stands still.</summary>
    public bool IsHeld { set => isHeld = value; }

    /// <summary>At the limit the oldest voice that does not loop is dropped; the oldest of all would be the music.</summary>
    internal void Add(Voice voice)
    {
        lock (gate)
        {
            if (voices.Count == MostVoices)
                voices.RemoveAt(Math.Max(0, voices.FindIndex(static old => !old.Loops)));
            voices.Add(voice);
        }
    }

    /// <summary>Interleaved samples, left first.</summary>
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
