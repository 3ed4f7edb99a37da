using Cairnfall.App.Services;

namespace Cairnfall.Shelf;

/// For platforms without a store.
public sealed class NullRaterService : IRaterService
{
    public void ShowRater() { }
    public void RateClicked() { }
}
