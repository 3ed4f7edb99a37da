namespace Cairnfall.Stage;

/// Tweens one value from its current state to a target.
internal sealed class ValueTween<T>(object? owner, Log log, Func<T> get, Action<T> set, T to, float seconds,
    Func<T, T, float, T> mix, Func<T, T, T>? add)
    : Tween(owner, log), IEased
{
    private T from = default!;
    private T end = default!;

    public Ease Ease { private get; set; } = Eases.OutQuad;
    public bool IsRelative { private get; set; }

    private protected override double Seconds => seconds;

    private protected override void TakeStart()
    {
        (from, end) = (get(), to);
        if (IsRelative)
            end = (add ?? throw new NotSupportedException($"{typeof(T).Name} has no relative targets."))(from, to);
    }

    private protected override void Show(double time, bool back) => set(mix(from, end, Ease((float)(time / RoundLength))));
}
