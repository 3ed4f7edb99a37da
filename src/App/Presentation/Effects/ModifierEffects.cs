using Cairnfall.Sim;

namespace Cairnfall.App;

public static class ModifierEffects
{
    public static Dictionary<ModifierType, ModifierVFXData> All() => [];
}
