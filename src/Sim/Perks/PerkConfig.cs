namespace Cairnfall.Sim;

/// <summary>The settings of a hero perk or a world perk.</summary>
public sealed class PerkConfig : ConfigAsset
{
    /// <summary>How often the perk is drawn, relative to the weights of the others.</summary>
    public Fixed weight = 10;

    public ParametersCollection parameters = new();
    public AssetRefsCollection relatedAssets = new();

    /// <summary>The only hero that is offered this perk; null when every hero is.</summary>
    public HeroId? GetHeroId() => parameters.Exist(ParameterType.HeroId) ? (HeroId)(int)parameters.At(0)[ParameterType.HeroId] : null;
}
