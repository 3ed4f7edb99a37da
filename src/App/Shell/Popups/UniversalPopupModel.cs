namespace Cairnfall.App.Shell;

public sealed class UniversalPopupModel(WindowFactory windowFactory)
{
    public UniversalPopupWindow ShowUniversalPopup(UniversalPopupSettings settings)
    {
        var made = windowFactory.CreateWindow<UniversalPopupWindow>(window => window.Setup(settings));
        made.Show();
        return made.Instance;
    }
}

public sealed class UniversalPopupModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<UniversalPopupModel>().Shared();
}
