using System.Runtime.InteropServices;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Records the mix of a show that is stepped by hand, frame by frame, and writes it as a .wav file at the end.</summary>
internal sealed class Recording : IDisposable
{
    private readonly Mixer mixer = Show.Sound.Record();
    private readonly List<float> stereo = [];
    private readonly string file;

    public Recording(Show show, string file)
    {
        this.file = file;
        show.AfterFrame += Listen;
    }

    public void Dispose() => File.WriteAllBytes(file, WavFile.Create(CollectionsMarshal.AsSpan(stereo), SoundClip.FullRate, channels: 2));

    private void Listen()
    {
        var before = stereo.Count;
        CollectionsMarshal.SetCount(stereo, before + 2 * (int)Math.Round(Show.Clock.RealDelta * SoundClip.FullRate));
        mixer.Fill(CollectionsMarshal.AsSpan(stereo)[before..]);
    }
}
