namespace Cairnfall.App;

public sealed class SaveModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<PlayerSaveModel>().Shared();
        injectionBinder.Bind<LocalPlayerSaveModel>().Shared();
    }
}
