namespace Cairnfall.Stage;

/// Mixes all voices into the sound card's buffer.
internal sealed class Mixer
{
    private const int MostVoices = 96;

    /// Above this level the mix is compressed, so that it does not clip.
    private const float Soft = 0.7f;

    private readonly List<Voice> voices = [];
    private readonly Lock gate = new();

    /// At the limit the oldest voice is dropped.
    public Voice Add(Voice voice)
    {
        lock (gate)
        {
            if (voices.Count == MostVoices)
                voices.RemoveAt(0);
            voices.Add(voice);
        }
        return voice;
    }

    public void Fill(Span<float> stereo)
    {
        stereo.Clear();
        lock (gate)
        {
            foreach (var voice in voices)
                voice.AddTo(stereo);
            voices.RemoveAll(static voice => voice.IsOver);
        }
        foreach (ref var sample in stereo)
        {
            var loud = Math.Abs(sample);
            if (loud > Soft)
                sample = Math.Sign(sample) * (Soft + (1 - Soft) * MathF.Tanh((loud - Soft) / (1 - Soft)));
        }
    }
}
