using Cairnfall.App.Services;

namespace Cairnfall.Shelf;

/// <summary>For platforms without a store.</summary>
public sealed class NullRaterService : IRaterService
{
    public void ShowRater() { }
    public void RateClicked() { }
}
