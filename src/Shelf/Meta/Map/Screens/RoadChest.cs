using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class RoadChest
{
    public static void UpdateChest(this TrophyRoadView road, bool isAvailable, bool isClaimed, Func<ChestType, Icon> getIcon)
        => road.Chest?.UpdateChestState(isAvailable, isClaimed, getIcon);
}
