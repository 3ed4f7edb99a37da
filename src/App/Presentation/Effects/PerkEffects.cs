namespace Cairnfall.App;

public static class PerkEffects
{
    public static readonly Dictionary<PerkVFXType, EffectLook> All = [];
}
