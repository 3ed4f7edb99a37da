/*
 * Animates a scene object's position, scale and rotation. Each method gives `Show.Tweens` the
 * object as owner together with a getter and a setter, so the tween reads and writes the live
 * transform. KillTweens uses the same owner to reach them again.
 */
using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Tweens of an object's transform: crate.TweenMove(target, 0.3f).Ease(Eases.OutBack)</summary>
public static class ObjectTweens
{
    extension(SceneObject thing)
    {
        /// <summary>If the world shifts meanwhile, the rest of the way shifts with it.</summary>
        public Tween TweenMove(Vector3 to, float seconds)
        {
            // Captured at the call, so `to` is in the world coordinates of that moment, even if
            // the tween starts later.
            var origin = Show.Scenes.Origin;
            // The tween runs in the old coordinates: with `to.X` 10 and an origin moved by 100
            // since, the end is written as 110.
            return Show.Tweens.Value(thing, () => thing.Position - Shift(), value => thing.Position = value + Shift(), to, seconds);

            // Objects with a Rect get no correction.
            Vector3 Shift() => thing.Get<Rect>() is null ? Show.Scenes.Origin - origin : default;
        }

        public Tween TweenLocalMove(Vector3 to, float seconds)
            => Show.Tweens.Value(thing, () => thing.LocalPosition, value => thing.LocalPosition = value, to, seconds);

        // Only X is replaced in the current position, so tweens of Y and Z can run alongside.
        public Tween TweenLocalX(float to, float seconds)
            => Show.Tweens.Value(thing, () => thing.LocalPosition.X,
                value => thing.LocalPosition = thing.LocalPosition with { X = value }, to, seconds);

        public Tween TweenLocalY(float to, float seconds)
            => Show.Tweens.Value(thing, () => thing.LocalPosition.Y,
                value => thing.LocalPosition = thing.LocalPosition with { Y = value }, to, seconds);

        public Tween TweenLocalZ(float to, float seconds)
            => Show.Tweens.Value(thing, () => thing.LocalPosition.Z,
                value => thing.LocalPosition = thing.LocalPosition with { Z = value }, to, seconds);

        public Tween TweenScale(Vector3 to, float seconds)
            => Show.Tweens.Value(thing, () => thing.LocalScale, value => thing.LocalScale = value, to, seconds);

        public Tween TweenScale(float to, float seconds) => thing.TweenScale(new Vector3(to), seconds);

        /// <summary>Takes the shortest arc.</summary>
        public Tween TweenTurn(Quaternion to, float seconds)
            => Show.Tweens.Value(thing, () => thing.Rotation, value => thing.Rotation = value, to, seconds);

        /// <summary>Takes the shortest arc.</summary>
        public Tween TweenLocalTurn(Quaternion to, float seconds)
            => Show.Tweens.Value(thing, () => thing.LocalRotation, value => thing.LocalRotation = value, to, seconds);

        // Swings around the position read at the start and ends there. Other moves of
        // LocalPosition meanwhile are overwritten.
        public Tween ShakePosition(float seconds, float strength = 1, int vibrato = 10, float randomness = 90, bool fadeOut = true)
            => Show.Tweens.Shake(thing, () => thing.LocalPosition, value => thing.LocalPosition = value, seconds, new Vector3(strength),
                vibrato, randomness, fadeOut);

        // 0.3 seconds at vibrato 10 make three swings of strength 1, 2/3 and 1/3; the second goes
        // below the starting scale, multiplied by `elasticity`.
        public Tween PunchScale(Vector3 amount, float seconds, int vibrato = 10, float elasticity = 1)
            => Show.Tweens.Punch(thing, () => thing.LocalScale, value => thing.LocalScale = value, amount, seconds, vibrato, elasticity);

        public void KillTweens(bool complete = false) => Show.Tweens.Kill(thing, complete);
    }
}
