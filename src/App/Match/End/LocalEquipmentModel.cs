using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.Match;

/// The equipment dropped in this match, by orb id.
public sealed class LocalEquipmentModel
{
    public Dictionary<Fixed, DroppedEquipmentData> DroppedItems { get; } = [];

    public int PickedUpCount => DroppedItems.Values.Count(item => item.IsPickedUp);
}

public sealed class LocalEquipmentModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<LocalEquipmentModel>();
}
