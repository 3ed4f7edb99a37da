using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

public sealed class EquipmentModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<EquipmentModel>().Shared();
        injectionBinder.BindFromScenes<ItemPickupCardFactory>().Shared();
    }
}
