using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>One playing clip. It keeps its own time, so that it behaves the same without a sound card.</summary>
internal sealed class PlayingSound(SoundSource source, SoundClip clip, float volume, float delay, bool isMain, float pitch)
{
    /// <summary>Full volume up to Near, silence beyond Far, which is a little more than the screen shows. In units.</summary>
    private const float Near = 8, Far = 45;

    /// <summary>The strongest stereo pan, and the distance at which it is reached.</summary>
    private const float MostAside = 0.6f, AsideAt = 10;

    private double at = -delay;
    private Voice? voice;

    public SoundSource Source => source;
    public bool IsMain => isMain;
    public bool IsOver { get; private set; }

    public bool IsHeld => clip.RestsInPause && Show.Clock.Scale == 0;

    /// <summary>A loop that a thing in the world makes, such as a saw's whirr.</summary>
    public bool IsAmbient => Repeats && !IsOver && source.InWorld;

    private SoundClip Clip => clip;
    private bool Repeats => isMain && source.Loop;
    private bool IsFresh => at == 0 && !IsOver && !Repeats;

    public bool SoundsLike(PlayingSound other) => other.IsAmbient && other.Clip == clip && other.Source.Pitch == source.Pitch;

    /// <summary>True if both are the same short sound, and neither has been heard yet.</summary>
    public bool BeginsWith(PlayingSound other) => IsFresh && other.IsFresh && other.Clip == clip;

    /// <summary>From 0 to 1, before the level of its group.</summary>
    public float LoudnessFor(SceneObject? listener) => source.Volume * volume * Closeness(AwayFrom(listener));

    public void Stop()
    {
        IsOver = true;
        voice?.FadeOut();
    }

    /// <summary>`mixer` is null without a sound card.</summary>
    public void Step(float seconds, float level, SceneObject? listener, Mixer? mixer)
    {
        if (IsOver)
            return;
        if (IsHeld)
        {
            voice?.Set(0, 0, newPitch: 0, Repeats);
            return;
        }
        at += at < 0 ? seconds : seconds * source.Pitch * pitch;
        if (at >= clip.Seconds && !Repeats)
            IsOver = true;
        else if (mixer is not null && at >= 0 && clip.IsMade)
            Sound(level, listener, mixer);
    }

    private void Sound(float level, SceneObject? listener, Mixer mixer)
    {
        var loudness = LoudnessFor(listener) * level;
        var aside = Math.Clamp(AwayFrom(listener).X / AsideAt, -1, 1) * MostAside;
        var isNew = voice is null;
        voice ??= new Voice(clip.Data, clip.Rate / (float)SoundClip.FullRate);
        voice.Set(loudness * Math.Min(1, 1 - aside), loudness * Math.Min(1, 1 + aside), source.Pitch * pitch, Repeats);
        // Added only now, or the sound card's thread could mix its attack at volume 0.
        if (isNew)
            mixer.Add(voice);
    }

    private Vector3 AwayFrom(SceneObject? listener)
        => source.InWorld && listener is { IsDestroyed: false } ? source.Object.Position - listener.Position : default;

    private static float Closeness(Vector3 away)
    {
        var far = Math.Clamp((away.Length() - Near) / (Far - Near), 0, 1);
        return (1 - far) * (1 - far);
    }
}
