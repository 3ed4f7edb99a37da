using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Services;

/// The developers' window. No player reaches it: its button hides itself, and the secret button leads nowhere.
public sealed class DevOptionsModule : ContextModule
{
    /// Reserved for a console; nothing reads it.
    public static readonly BoolPP IsConsoleActive = new("JexSDK.Console.IsActive", defaultValue: false);

    public override void BindActors()
    {
        BindViewToMediator<BuildIdView, BuildIdMediator>();
        BindViewToMediator<CloseDevOptionsButton, CloseDevOptionsButtonMediator>();
        BindViewToMediator<OpenDevOptionsButton, OpenDevOptionsButtonMediator>();
        BindViewToMediator<CopyableText, CopyableTextMediator<CopyableText>>();
    }
}

public sealed class DevOptionsConfig : AbstractConfig
{
    /// Objects that show what the match costs.
    public Template? simulationProfilers;
}

public sealed class OpenDevOptionsButton : KelButton;

public sealed class OpenDevOptionsButtonMediator : KelMediator<OpenDevOptionsButton>
{
    public override void OnRegister() => view.Object.Active = false;
}

/// An unseen button that notices a quick series of clicks.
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
        if (count == Clicks)
            OnMultiClick?.Invoke();
    }
}
