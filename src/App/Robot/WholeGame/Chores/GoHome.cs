using Cairnfall.App.Shell;

namespace Cairnfall.App.Robot;

/// <summary>Presses back until the main menu lies open.</summary>
internal sealed class GoHome : Chore
{
    [Inject] private readonly WindowModel windows = null!;
    [Inject] private readonly FocusModel focus = null!;

    /// <summary>The quest drawer is no window, but has a back button.</summary>
    public override bool IsDue => windows.GetTop() is not null || focus.Back is not null;

    public override IEnumerable<Step> Steps()
    {
        while (IsDue)
            yield return new Step("back button", () => [focus.Back]) { IsNeeded = () => IsDue };
    }
}
