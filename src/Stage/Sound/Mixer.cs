namespace Cairnfall.Stage;

/// Adds all voices into what the sound card asks for.
internal sealed class Mixer
{
    private const int MostVoices = 96;

    /// Above this, many sounds at once are pressed together and do not crack.
    private const float Soft = 0.7f;

    private readonly List<Voice> voices = [];
    private readonly Lock gate = new();

    /// In a great noise the oldest voice makes room.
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
