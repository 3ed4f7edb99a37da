namespace Cairnfall.Sim;

/// The settings of a hero perk or a world perk.
public sealed class PerkConfig : ConfigAsset
{
    /// How often the perk is drawn, relative to the weights of the others.
    public Fixed weight = 10;

    public ParametersCollection parameters = new();
    public AssetRefsCollection relatedAssets = new();

    /// The only hero that is offered this perk; null when every hero is.
    public HeroId? GetHeroId() => parameters.Exist(ParameterType.HeroId) ? (HeroId)(int)parameters.At(0)[ParameterType.HeroId] : null;
}
