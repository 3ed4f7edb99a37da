namespace Cairnfall.Stage;

/// <summary>Chainable settings of a new tween: card.TweenScale(1, 0.2f).Ease(Eases.OutBack).OnDone(Reveal)</summary>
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

        /// <summary>A delay before the first round.</summary>
        public T Delay(float seconds)
        {
            tween.Pause = seconds;
            return tween;
        }

        /// <summary>Keeps running in a pause.</summary>
        public T Unscaled()
        {
            tween.IsUnscaled = true;
            return tween;
        }

        /// <summary>There and back counts as two. Tween.Endless runs until it is killed.</summary>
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
