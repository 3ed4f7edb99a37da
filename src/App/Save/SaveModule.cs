using Cairnfall.App.Shell;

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

    public override void Initialize() => GetInstance<PlayerSaveModel>().Initialize();
}
