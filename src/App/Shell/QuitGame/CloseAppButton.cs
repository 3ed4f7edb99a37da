using Cairnfall.Stage;

namespace Cairnfall.App;

/// Leaves at once.
public sealed class CloseAppButton : KelButton;

public sealed class CloseAppButtonMediator : KelButtonMediator<CloseAppButton>
{
    protected override void OnClick() => Show.Life.Quit();
}
