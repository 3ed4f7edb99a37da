using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The five notes that all music shares: C, D, E, G and A. Whatever rings while music plays takes its notes from here.</summary>
public static class Pentatonic
{
    private const int MiddleC = 60;

    private static readonly int[] semitones = [0, 2, 4, 7, 9];

    /// <summary>Step 0 is the middle C, step 5 the C above it, step -1 the A below.</summary>
    public static float Pitch(int step)
    {
        var octave = (int)MathF.Floor(step / 5f);
        return SoundLayer.Note(MiddleC + 12 * octave + semitones[step - 5 * octave]);
    }
}
