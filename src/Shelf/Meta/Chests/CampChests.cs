using Cairnfall.App.Meta;
using Cairnfall.App.Save;

namespace Cairnfall.Shelf;

public static class CampChests
{
    extension(ChestData)
    {
        public static ChestData CampChestData(ChestConfig config, int chestIndex)
            => new(config, new(ChestSource.Camp, ChestSaveInfo.GetCampSourceIndex(), chestIndex));
    }
}
