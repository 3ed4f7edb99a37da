namespace Cairnfall.App;

/// One line for each effect: what it is made of.
public static class CommonEffects
{
    public static readonly Dictionary<CommonVFXType, EffectLook> All = new()
    {
        [CommonVFXType.Death] = new(Swarms.Death),
        [CommonVFXType.Damage] = new(Swarms.Hit),
    };
}
