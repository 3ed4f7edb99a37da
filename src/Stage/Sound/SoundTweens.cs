namespace Cairnfall.Stage;

public static class SoundTweens
{
    extension(SoundSource source)
    {
        public Tween TweenVolume(float to, float seconds)
            => Show.Tweens.Value(source, () => source.Volume, value => source.Volume = value, to, seconds);

        public Tween TweenPitch(float to, float seconds)
            => Show.Tweens.Value(source, () => source.Pitch, value => source.Pitch = value, to, seconds);
    }
}
