using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Pops up each time it is switched on.</summary>
public sealed class ShowOnEnable : Behaviour
{
    /// <summary>In seconds.</summary>
    public float Delay { get; init; }

    /// <summary>In seconds.</summary>
    public float Duration { get; init; } = 0.2f;

    protected override void OnEnabled()
    {
        Object.KillTweens();
        Object.LocalScale = Vector3.Zero;
        Object.TweenScale(1, Duration).Delay(Delay).Ease(Eases.OutBack);
    }
}
