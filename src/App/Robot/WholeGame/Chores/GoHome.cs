using Cairnfall.App.Shell;

namespace Cairnfall.App.Robot;

/// Presses back until the main menu lies open.
internal sealed class GoHome : Chore
{
    [Inject] private readonly WindowModel windows = null!;
    [Inject] private readonly FocusModel focus = null!;

    /// The quest drawer is no window, but has a back button.
    public override bool IsDue => windows.GetTop() is not null || focus.Back is not null;

    public override IEnumerable<Step> Steps()
    {
        while (IsDue)
            yield return new Step("back button", () => [focus.Back]) { IsNeeded = () => IsDue };
    }
}
