namespace Cairnfall.Stage;

/// <summary>Tweens one value from its current state to a target.</summary>
internal sealed class ValueTween<T>(object? owner, Log log, Func<T> get, Action<T> set, T to, float seconds,
    Func<T, T, float, T> mix)
    : Tween(owner, log), IEased
{
    private T from = default!;

    public Ease Ease { private get; set; } = Eases.OutQuad;

    private protected override double Seconds => seconds;

    private protected override void TakeStart() => from = get();

    private protected override void Show(double time, bool back) => set(mix(from, to, Ease((float)(time / RoundLength))));
}
