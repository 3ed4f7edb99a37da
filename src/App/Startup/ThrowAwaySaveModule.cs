using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// After a match with a friend, the menu opens on the save that it was played with. If that is a throw-away one, the player must know
/// before he plays on for hours.
public sealed class ThrowAwaySaveModule : ContextModule
{
    public override void BindCommands()
    {
        if (GetInstance<StartOptions>() is { IsTogether: true, IsRobot: false } and ({ IsSaveSetAside: true } or { DataFolder: null }))
            BindSignalToCommand<QuittingGameCompletedSignal, WarnOfThrowAwaySaveCommand>();
    }
}

public sealed class WarnOfThrowAwaySaveCommand(WindowModel windowModel, UniversalPopupModel universalPopupModel, StartOptions startOptions)
    : KelCommand
{
    public override void Execute() => Show.Routines.StartGlobal(WarnWhenMenuIsFree());

    /// The rewards, or the reason why the match broke, come first.
    private IEnumerable<Wait> WarnWhenMenuIsFree()
    {
        do
            yield return Wait.NextFrame;
        while (windowModel.GetTop() is not null);
        universalPopupModel.ShowUniversalPopup(new UniversalPopupSettings
        {
            Title = "Just visiting",
            Message = startOptions.IsSaveSetAside
                ? "Nothing is saved until your first lessons are done.\nFor those, start the game without --host or --join."
                : "Nothing is saved this time. For your own save,\nstart the game without --tier, --hero and --level.",
            ButtonText = "Continue",
        });
    }
}
