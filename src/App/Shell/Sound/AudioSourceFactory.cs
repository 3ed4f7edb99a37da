using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Sources of sound, used again when they have fallen silent.
public sealed class AudioSourceFactory : KelFactory<SoundSource>
{
    /// One comes out of this factory by itself; put it where it outlives every scene.
    public static AudioSourceFactory Create(SceneObject parent) => new SceneObject("Sounds", parent).Add(new AudioSourceFactory
    {
        Template = new Template("Sound", made => made.Add<SoundSource>()),
        Pooled = true,
    });

    public SoundSource GetSfxSource(float volume) => Get(volume, SoundGroup.Effects);
    public SoundSource GetMusicSource(float volume) => Get(volume, SoundGroup.Music);

    public override void ReleaseInstance(SoundSource source)
    {
        if (source.IsDestroyed)
            return;
        source.Stop();
        source.Clip = null;
        base.ReleaseInstance(source);
    }

    public void ReleaseInstanceWithFade(SoundSource source, float fadeOutTime)
    {
        Show.Tweens.Kill(source);
        source.TweenVolume(0, fadeOutTime).Unscaled().OnDone(() => ReleaseInstance(source));
    }

    private SoundSource Get(float volume, SoundGroup group)
    {
        var source = GetInstance();
        (source.Volume, source.Group, source.Loop) = (volume, group, group == SoundGroup.Music);
        return source;
    }
}
