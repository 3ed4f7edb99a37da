using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.Match;

/// The pieces of equipment that have dropped in this match, by the numbers of their orbs.
public sealed class LocalEquipmentModel
{
    public Dictionary<Fixed, DroppedEquipmentData> DroppedItems { get; } = [];

    public int PickedUpCount => DroppedItems.Values.Count(item => item.IsPickedUp);
}

public sealed class LocalEquipmentModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<LocalEquipmentModel>();
}
