using Cairnfall.App.Meta;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

public sealed class CoreTutorialModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<TutorialModel>().Shared();
        injectionBinder.Bind<TutorialEquipmentModel>().Shared();
        injectionBinder.Bind<TutorialCompletedSignal>().Shared();
        injectionBinder.Bind<TutorialCheckpointStartedSignal>().Shared();
        injectionBinder.Bind<CheckpointsExecutionStartedSignal>().Shared();
        injectionBinder.Bind<AllCheckpointsCompletedSignal>().Shared();
        injectionBinder.Bind<StopCheckpointsExecutionSignal>().Shared();
    }
}
