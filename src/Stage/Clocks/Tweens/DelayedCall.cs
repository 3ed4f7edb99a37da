namespace Cairnfall.Stage;

/// <summary>A tween that changes nothing and exists for its completion callback.</summary>
internal sealed class DelayedCall(Log log, float seconds) : Tween(null, log)
{
    private protected override double Seconds => seconds;

    private protected override void TakeStart() { }
    private protected override void Show(double time, bool back) { }
}
