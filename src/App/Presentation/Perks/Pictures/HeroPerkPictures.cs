using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

public static class HeroPerkPictures
{
    public static readonly Dictionary<HeroPerkId, PerkPicture> All = Enum.GetValues<HeroPerkId>().Skip(1)
        .ToDictionary(id => id, id => new PerkPicture(AltarArch.StillOfStone((int)id, 0, hasRune: true), Palette.Violet));
}
