using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;
using Ease = Cairnfall.Stage.Ease;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The sounds of one entity: a table of entries by their SoundKey. A subclass chooses the events that it answers; an event without an
/// entry is silent.
/// </summary>
public abstract partial class SFXController<T> : SimulationView<T> where T : unmanaged, IComponent
{
    private readonly Dictionary<SoundKey, EventSFXData> sfxDictionary = [];
    private SoundSource? defaultAudioSource;

    /// <summary>Controllers with the same name share their locks and avoid each other's last clip.</summary>
    public string InstanceName { get; set; } = "";

    public EventSFXData[] SfxDatas { get; set; } = [];

    protected bool IsInitialized { get; private set; }

    protected override void OnWake()
    {
        base.OnWake();
        defaultAudioSource = new SceneObject("Sound", Object).Add(new SoundSource { InWorld = true });
    }

    protected override void Initialize(T component)
    {
        foreach (var entry in SfxDatas)
        {
            entry.Initialize(Object);
            sfxDictionary[entry.EventName] = entry;
        }
        FindNeighbours();
        IsInitialized = true;
        PlayInitSFX();
    }

    protected virtual void PlayInitSFX() => PlaySFX(SoundKey.OnInit);

    protected override void HandleControlledDestruction() => PlaySFX(SoundKey.ControlledDestruction);

    /// <summary>Null if the table has no such entry.</summary>
    protected EventSFXData? GetEventSfxData(SoundKey eventName) => sfxDictionary.GetValueOrDefault(eventName);

    protected EventSFXData? GetEventSfxData<TEvent>() where TEvent : SimEvent => GetEventSfxData(SoundKey.Of<TEvent>());

    /// <summary>2 is an octave higher.</summary>
    protected virtual float PitchOf(EventSFXData entry) => 1;

    /// <summary>Plays the event's sound. Pass it to Listen.</summary>
    protected void PlaySFXOnEvent<TEvent>(TEvent raised) where TEvent : SimEvent => PlaySFX(SoundKey.Of<TEvent>());

    protected void PlaySFX(SoundKey eventName) => PlaySFX(GetEventSfxData(eventName));

    /// <summary>A continuous sound fades in over fadeInTime seconds.</summary>
    protected void PlaySFX(EventSFXData? entry, float fadeInTime = 0, Ease? ease = null)
    {
        if (entry is null || (entry.LocalEntityOnly && !EntityRef.IsLocalHeroEntity) || CheckLock(entry.LockOptions, entry.EventName))
            return;
        var clips = entry.AudioClipDataList;
        if (clips.Length == 0)
            return;
        var clip = clips[entry.Climbs
            ? entry.NextStep(Show.Clock.Real)
            : Memory.NextIndex(InstanceName, entry.EventName, clips.Length, Show.Chance)];
        if (entry.ForcedAudioSource is { } source)
            FadeIn(source, clip, fadeInTime, ease);
        else
            defaultAudioSource!.PlayVaried(clip, entry.PitchVariation, PitchOf(entry));
    }

    protected void PlaySFXAfterDelay(float delay, SoundKey eventName)
        => Show.Tweens.After(delay, () => PlaySFX(eventName));

    /// <summary>Plays the sound whenever this modifier ends. The match may report an end twice; the second report stays silent.</summary>
    protected void PlaySFXAtEndOf(ModifierType type, SoundKey eventName)
    {
        var isActive = KelSimulation.Frame is { } frame && frame.TryGet<AllModifiersComponent>(EntityRef, out var modifiers)
            && modifiers.Value.IsModifierActive(frame, type);
        Listen<EventModifierActivated>(modifier => isActive |= modifier.type == type);
        Listen<EventModifierDeactivated>(modifier =>
        {
            if (modifier.type != type || !isActive)
                return;
            isActive = false;
            PlaySFX(eventName);
        });
    }

    protected static void StopSFX(EventSFXData? entry, float fadeOutTime)
    {
        if (entry?.ForcedAudioSource is { } source)
            source.TweenVolume(0, fadeOutTime).OnDone(source.Stop);
        else if (entry is not null)
            Show.Log.Error("Cannot stop without forced audio source!");
    }

    private static void FadeIn(SoundSource source, AudioClipData clip, float seconds, Ease? ease)
    {
        Show.Tweens.Kill(source);
        source.Clip = clip.Clip;
        source.Volume = 0;
        source.Play();
        source.TweenVolume(clip.Volume, seconds).Ease(ease ?? Eases.OutQuad);
    }
}
