using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// Pops up each time it is switched on.
public sealed class ShowOnEnable : Behaviour
{
    /// In seconds.
    public float Delay { get; init; }
    public float Duration { get; init; } = 0.2f;

    protected override void OnEnabled()
    {
        Object.KillTweens();
        Object.LocalScale = Vector3.Zero;
        Object.TweenScale(1, Duration).Delay(Delay).Ease(Eases.OutBack);
    }
}
