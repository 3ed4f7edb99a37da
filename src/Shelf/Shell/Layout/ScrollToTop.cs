using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// Scrolls the list on its object to the top.
public sealed class ScrollToTop : Behaviour
{
    /// Seconds to wait for the list to be filled.
    public float Delay { get; init; }

    protected override void OnStart() => Show.Tweens.After(Delay, () => Object.Get<ScrollView>()?.NormalizedPosition = At.UpperLeft);
}
