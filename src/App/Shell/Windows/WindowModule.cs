namespace Cairnfall.App.Shell;

public sealed class WindowModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<WindowModel>().Shared();
        injectionBinder.Bind<WindowFactory>().Shared();
        injectionBinder.Bind<WindowShownSignal>().Shared();
        injectionBinder.Bind<WindowHiddenSignal>().Shared();
        injectionBinder.Bind<WindowFadeRefreshedSignal>().Shared();
        injectionBinder.Bind<FocusModel>().Shared();
        injectionBinder.Bind<FocusMovedSignal>().Shared();
        BindViewToMediator<CloseWindowButton, CloseWindowButtonMediator>();
        BindViewToMediator<WindowOverdrawHandler, WindowOverdrawMediator>();
    }

    public override void Initialize() => GetInstance<WindowModel>().Initialize();
}
