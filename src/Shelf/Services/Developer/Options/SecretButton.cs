/*
 * Counts clicks that follow one another within half a second and raises OnMultiClick at the fifth;
 * a longer pause starts again at 1.
 */
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>An unseen button that notices a quick series of clicks.</summary>
public sealed class SecretButton : KelButton
{
    private const int Clicks = 5;
    private const double LongestPause = 0.5;

    private double lastClick;
    private int count;

    public SecretButton() => OnClick += Count;

    public event Action? OnMultiClick;

    private void Count()
    {
        count = Show.Clock.Unscaled - lastClick > LongestPause ? 1 : count + 1;
        lastClick = Show.Clock.Unscaled;
        // Equality keeps a sixth quick click from raising the event again.
        if (count == Clicks)
            OnMultiClick?.Invoke();
    }
}
