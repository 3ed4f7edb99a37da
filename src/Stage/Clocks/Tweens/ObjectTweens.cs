using System.Numerics;

namespace Cairnfall.Stage;

/// Tweens of an object's place: hero.Object.TweenMove(target, 0.3f).Ease(Eases.OutBack).
public static class ObjectTweens
{
    public static Tween TweenMove(this SceneObject thing, Vector3 to, float seconds)
        => Show.Tweens.Value(thing, () => thing.Position, value => thing.Position = value, to, seconds);

    public static Tween TweenLocalMove(this SceneObject thing, Vector3 to, float seconds)
        => Show.Tweens.Value(thing, () => thing.LocalPosition, value => thing.LocalPosition = value, to, seconds);

    public static Tween TweenScale(this SceneObject thing, Vector3 to, float seconds)
        => Show.Tweens.Value(thing, () => thing.LocalScale, value => thing.LocalScale = value, to, seconds);

    public static Tween TweenScale(this SceneObject thing, float to, float seconds) => thing.TweenScale(new Vector3(to), seconds);

    /// The short way.
    public static Tween TweenTurn(this SceneObject thing, Quaternion to, float seconds)
        => Show.Tweens.Value(thing, () => thing.Rotation, value => thing.Rotation = value, to, seconds);

    public static Tween TweenLocalTurn(this SceneObject thing, Quaternion to, float seconds)
        => Show.Tweens.Value(thing, () => thing.LocalRotation, value => thing.LocalRotation = value, to, seconds);

    /// By so many degrees about x, y and z, also beyond a full turn.
    public static Tween TweenSpin(this SceneObject thing, Vector3 degrees, float seconds) => throw new NotImplementedException();

    public static Tween ShakePosition(this SceneObject thing, float seconds, float strength = 1, int vibrato = 10, float randomness = 90,
        bool fadeOut = true)
        => Show.Tweens.Shake(thing, () => thing.LocalPosition, value => thing.LocalPosition = value, seconds, new Vector3(strength), vibrato,
            randomness, fadeOut);

    public static Tween PunchScale(this SceneObject thing, Vector3 amount, float seconds, int vibrato = 10, float elasticity = 1)
        => Show.Tweens.Punch(thing, () => thing.LocalScale, value => thing.LocalScale = value, amount, seconds, vibrato, elasticity);

    public static void KillTweens(this SceneObject thing, bool complete = false) => Show.Tweens.Kill(thing, complete);
}
