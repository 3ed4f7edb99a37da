using Cairnfall.App.Shell;

namespace Cairnfall.App.Services;

/// <summary>The developers' window. No player reaches it: its button hides itself.</summary>
public sealed class DevOptionsModule : ContextModule
{
    /// <summary>Reserved for a console; nothing reads it.</summary>
    public static readonly BoolPP IsConsoleActive = new("JexSDK.Console.IsActive", defaultValue: false);

    public override void BindActors()
    {
        BindViewToMediator<BuildIdView, BuildIdMediator>();
        BindViewToMediator<CloseDevOptionsButton, CloseDevOptionsButtonMediator>();
        BindViewToMediator<OpenDevOptionsButton, OpenDevOptionsButtonMediator>();
        BindViewToMediator<CopyableText, CopyableTextMediator<CopyableText>>();
    }
}

public sealed class OpenDevOptionsButton : KelButton;

public sealed class OpenDevOptionsButtonMediator : KelMediator<OpenDevOptionsButton>
{
    public override void OnRegister() => view.Object.Active = false;
}
