using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Keeps a sound from repeating within LockDuration seconds. By default the lock covers all controllers of the same InstanceName.
public sealed record SfxLockOptions(float LockDuration)
{
    /// Locks only controllers of the same name within ten units.
    public bool LocalLock { get; init; }

    /// Locks only this controller.
    public bool IndividualLock { get; init; }
}

/// The sound of one event of an entity: one of the clips, never the same twice in a row.
///     new(SoundKey.OnInit, ThingSounds.Whistle) { PitchVariation = 0.1f }
public sealed class EventSFXData(SoundKey eventName, params AudioClipData[] clips)
{
    /// Seconds after which a climbing scale starts again.
    private const double Patience = 0.8;

    private double lastStep = double.NegativeInfinity;
    private int step;

    public SoundKey EventName => eventName;

    public AudioClipData[] AudioClipDataList { get; set; } = clips;
    public bool LocalEntityOnly { get; init; }

    /// Null never locks.
    public SfxLockOptions? LockOptions { get; init; }

    /// The largest random pitch shift, up or down. 1 is an octave.
    public float PitchVariation { get; init; }

    /// Goes on until it is stopped.
    public bool IsContinuous { get; init; }

    /// The clips are the steps of a scale: each quick repetition plays the next one.
    public bool Climbs { get; init; }

    /// A source of its own, which continuous sounds need.
    public SoundSource? ForcedAudioSource { get; private set; }

    internal void Initialize(SceneObject place)
    {
        if (IsContinuous)
            ForcedAudioSource = new SceneObject(eventName.ToString(), place).Add(new SoundSource { InWorld = true, Loop = true });
    }

    internal int NextStep(double now)
    {
        step = now - lastStep < Patience ? Math.Min(step + 1, AudioClipDataList.Length - 1) : 0;
        lastStep = now;
        return step;
    }
}
