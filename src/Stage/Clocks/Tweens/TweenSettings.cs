namespace Cairnfall.Stage;

/// Chainable settings of a new tween: card.TweenScale(1, 0.2f).Ease(Eases.OutBack).OnDone(Reveal)
public static class TweenSettings
{
    extension<T>(T tween) where T : Tween
    {
        public T Ease(Ease ease)
        {
            if (tween is IEased eased)
                eased.Ease = ease;
            return tween;
        }

        /// A delay before the first round.
        public T Delay(float seconds)
        {
            tween.Pause = seconds;
            return tween;
        }

        /// Keeps running in a pause.
        public T Unscaled()
        {
            tween.IsUnscaled = true;
            return tween;
        }

        /// There and back counts as two. Tween.Endless runs until it is killed.
        public T Loops(int times, LoopKind kind = LoopKind.Restart)
        {
            tween.Times = times;
            tween.Kind = kind;
            return tween;
        }

        public T OnStart(Action action)
        {
            tween.Started += action;
            return tween;
        }

        public T OnDone(Action action)
        {
            tween.Done += action;
            return tween;
        }
    }
}

internal interface IEased
{
    Ease Ease { set; }
}
