/*
 * Describes one spell as content: its numbers by level, its cooldown and the templates of its
 * scroll and effect entities.
 */
namespace Cairnfall.Sim;

public sealed class SpellConfig : ConfigAsset, ISkillConfig
{
    public SpellId spellId;
    /// <summary>
    /// When this is unset, CreateSpellEffect logs an error and returns no entity.
    /// </summary>
    public AssetId<EntityTemplate> effectRef;
    public AssetId<EntityTemplate> scrollRef;

    /// <summary>In seconds.</summary>
    public Fixed cooldown;
    public ParametersCollection parameters = new();
    public AssetRefsCollection relatedAssets = new();

    public ParametersCollection Parameters => parameters;

    /// <summary>Spells of enemies have no scroll.</summary>
    public override void Check(ContentCheck check)
    {
        // An unset reference passes; one that is set must name a template with the matching
        // component.
        if (!scrollRef.IsNone)
            check.Needs<SpellScroll_Prototype>(nameof(scrollRef), scrollRef);
        if (!effectRef.IsNone)
            check.Needs<SpellEffect_Prototype>(nameof(effectRef), effectRef);
    }
}
