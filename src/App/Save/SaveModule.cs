using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Save;

public sealed class SaveModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<PlayerSaveModel>().Shared();
        injectionBinder.Bind<LocalPlayerSaveModel>().Shared();
        injectionBinder.Bind<ClearLocalSaveSignal>().Shared();
        injectionBinder.Bind<CloudSaveLoadedSignal>().Shared();
    }

    public override void BindCommands() => BindSignalToCommand<ClearLocalSaveSignal, ClearLocalSaveCommand>();

    public override void Initialize()
    {
        GetInstance<PlayerSaveModel>().Initialize();
        Show.Preferences.WritesKeepFailing += TellThatNothingIsSaved;
        Show.Routines.StartGlobal(ServerTime.FollowDevice());
    }

    private void TellThatNothingIsSaved() => GetInstance<UniversalPopupModel>().ShowUniversalPopup(new UniversalPopupSettings
    {
        Title = "Oops...",
        Message = "Your progress cannot be saved right now.\nIs the disk full? The game keeps trying.",
        ButtonText = "Ok",
        SortingOrder = UniversalPopupSettings.FailureOrder,
    });
}
