using System.Numerics;

namespace Cairnfall.Stage;

/// One playing clip. It keeps its own time, so that it behaves the same without a sound card.
internal sealed class PlayingSound(SoundSource source, SoundClip clip, float volume, float delay, bool isMain)
{
    /// Full volume up to Near, silence beyond Far, which is a little more than the screen shows.
    private const float Near = 8;
    private const float Far = 45;

    /// The strongest stereo pan, and the distance at which it is reached.
    private const float MostAside = 0.6f;
    private const float AsideAt = 20;

    private double at = -delay;
    private Voice? voice;

    public SoundSource Source => source;
    public bool IsMain => isMain;
    public bool IsOver { get; private set; }

    public void Stop()
    {
        IsOver = true;
        voice?.FadeOut();
    }

    /// `mixer` is null without a sound card.
    public void Step(float seconds, float level, SceneObject? listener, Mixer? mixer)
    {
        if (IsOver)
            return;
        at += at < 0 ? seconds : seconds * source.Pitch;
        if (at >= clip.Seconds && !(isMain && source.Loop))
            IsOver = true;
        else if (mixer is not null && at >= 0 && clip.IsMade)
            Sound(level, listener, mixer);
    }

    private void Sound(float level, SceneObject? listener, Mixer mixer)
    {
        var loudness = source.Volume * volume * level;
        var aside = 0f;
        if (source.InWorld && listener is { IsDestroyed: false })
        {
            var away = source.Object.Position - listener.Position;
            loudness *= Closeness(away);
            aside = Math.Clamp(away.X / AsideAt, -1, 1) * MostAside;
        }
        voice ??= mixer.Add(new Voice(clip.Data));
        voice.Set(loudness * Math.Min(1, 1 - aside), loudness * Math.Min(1, 1 + aside), source.Pitch, isMain && source.Loop);
    }

    private static float Closeness(Vector3 away)
    {
        var far = Math.Clamp((away.Length() - Near) / (Far - Near), 0, 1);
        return (1 - far) * (1 - far);
    }
}
