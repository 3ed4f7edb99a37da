using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Keeps the same sound from piling up. Seconds. Without one of the first two it holds for everybody of the controller's name.
public sealed record SfxLockOptions(float LockDuration)
{
    /// For neighbours of the same name within ten units.
    public bool LocalLock { get; init; }

    /// For this one alone.
    public bool IndividualLock { get; init; }
}

/// What is heard at one moment of an entity's life: one of the clips, never the same twice in a row.
/// new(SoundKey.Of<EventDashCast>(), Sounds.Roll) { PitchVariation = 0.06f }
public sealed class EventSFXData(SoundKey eventName, params AudioClipData[] clips)
{
    /// In seconds; whoever comes later begins the scale anew.
    private const double Patience = 0.8;

    private float basePitchValue = 1;
    private double lastStep = double.NegativeInfinity;
    private int step;

    public SoundKey EventName => eventName;

    public AudioClipData[] AudioClipDataList { get; set; } = clips;
    public bool LocalEntityOnly { get; init; }

    /// None never locks.
    public SfxLockOptions? LockOptions { get; init; }

    /// Up or down by so much at most. 1 is an octave.
    public float PitchVariation { get; init; }

    /// Goes on until it is stopped.
    public bool IsContinuous { get; init; }

    /// The clips are the steps of a scale: each that follows quickly sounds the next one.
    public bool Climbs { get; init; }

    /// Its own; sounds that change their pitch or go on need one.
    public SoundSource? ForcedAudioSource { get; private set; }

    internal void Initialize(SceneObject place)
    {
        if (PitchVariation <= 0 && !IsContinuous)
            return;
        ForcedAudioSource = new SceneObject(eventName.ToString(), place).Add(new SoundSource { InWorld = true, Loop = IsContinuous });
        basePitchValue = ForcedAudioSource.Pitch;
    }

    internal int NextStep(double now)
    {
        step = now - lastStep < Patience ? Math.Min(step + 1, AudioClipDataList.Length - 1) : 0;
        lastStep = now;
        return step;
    }

    internal void VaryPitch()
    {
        if (PitchVariation > 0)
            ForcedAudioSource!.Pitch = basePitchValue + Show.Chance.Float(-PitchVariation, PitchVariation);
    }
}
