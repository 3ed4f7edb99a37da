using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The pool of sound sources; a source returns when it falls silent.</summary>
public sealed class AudioSourceFactory : KelFactory<SoundSource>
{
    /// <summary>The parent must outlive every scene.</summary>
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
        source.Volume = volume;
        source.Group = group;
        source.Loop = group == SoundGroup.Music;
        return source;
    }
}
