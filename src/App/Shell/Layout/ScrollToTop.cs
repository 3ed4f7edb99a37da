using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Shows the beginning of the list on its object.
public sealed class ScrollToTop : Behaviour
{
    /// In seconds, until the list is filled.
    public float Delay { get; init; }

    protected override void OnStart() => Show.Tweens.After(Delay, () => Object.Get<ScrollView>()?.NormalizedPosition = At.UpperLeft);
}
