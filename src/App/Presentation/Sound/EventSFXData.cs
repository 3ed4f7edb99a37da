using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Keeps a sound from repeating for LockDuration seconds, by default in all controllers of the same InstanceName.</summary>
public sealed record SfxLockOptions(float LockDuration)
{
    /// <summary>Locks only controllers of the same name within ten units.</summary>
    public bool LocalLock { get; init; }

    /// <summary>Locks only this controller.</summary>
    public bool IndividualLock { get; init; }
}

/// <summary>
/// The sound of one event of an entity: one of the clips, never the same twice in a row.
/// <code>new(SoundKey.OnInit, ThingSounds.Whistle) { PitchVariation = 0.1f }</code>
/// </summary>
public sealed class EventSFXData(SoundKey eventName, params AudioClipData[] clips)
{
    /// <summary>Seconds after which a climbing scale starts again.</summary>
    private const double Patience = 0.8;

    private double lastStep = double.NegativeInfinity;
    private int step;

    public SoundKey EventName => eventName;

    public AudioClipData[] AudioClipDataList { get; set; } = clips;
    public bool LocalEntityOnly { get; init; }

    /// <summary>Null never locks.</summary>
    public SfxLockOptions? LockOptions { get; init; }

    /// <summary>The largest random pitch shift, up or down. 1 is an octave.</summary>
    public float PitchVariation { get; init; }

    /// <summary>Goes on until it is stopped.</summary>
    public bool IsContinuous { get; init; }

    /// <summary>The clips are the steps of a scale: each quick repetition plays the next one.</summary>
    public bool Climbs { get; init; }

    /// <summary>A source of its own, which continuous sounds need.</summary>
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
