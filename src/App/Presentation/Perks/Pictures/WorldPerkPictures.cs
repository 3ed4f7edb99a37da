using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

public static class WorldPerkPictures
{
    public static readonly Dictionary<WorldPerkId, PerkPicture> All = Enum.GetValues<WorldPerkId>().Skip(1)
        .ToDictionary(id => id, id => new PerkPicture(AltarArch.StillOfStone((int)id, 0, hasRune: true), Palette.Violet));
}
