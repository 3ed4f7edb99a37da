using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public sealed class ScrollToTop : Behaviour
{
    /// <summary>Seconds to wait for the list to be filled.</summary>
    public float Delay { get; init; }

    protected override void OnStart() => Show.Tweens.After(Delay, () => Object.Get<ScrollView>()?.NormalizedPosition = At.UpperLeft);
}
