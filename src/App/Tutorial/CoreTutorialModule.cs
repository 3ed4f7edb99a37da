namespace Cairnfall.App;

public sealed class CoreTutorialModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<TutorialModel>().Shared();
}
