/*
 * Holds a weapon's tuning data, which the weapon systems turn into component values for a given
 * level.
 */
namespace Cairnfall.Sim;

public sealed class WeaponConfig : ConfigAsset, ISkillConfig
{
    public WeaponType WeaponType;
    public AssetId<EntityTemplate> prototypeRef;
    public ParametersCollection parameters = new();
    /// <summary>
    /// Looked up by string keys such as "projectileConfigRef", which must match those the weapon
    /// systems ask for.
    /// </summary>
    public AssetRefsCollection relatedAssets = new();
    public bool isMeleeWeapon;

    /// <summary>From the hero's position to the muzzle.</summary>
    public FixedVec3 weaponOffset;

    public ParametersCollection Parameters => parameters;

    public override void Check(ContentCheck check) => check.Needs<WeaponComponent_Prototype>(nameof(prototypeRef), prototypeRef);
}
