namespace Cairnfall.Sim;

public interface ISkillConfig
{
    ParametersCollection Parameters { get; }
}

public sealed partial class WeaponConfig : ConfigAsset, ISkillConfig
{
    public WeaponType WeaponType;
    public AssetId<EntityTemplate> prototypeRef;
    public ParametersCollection parameters = new();
    public AssetRefsCollection relatedAssets = new();
    public bool isMeleeWeapon;

    /// From the hero's position to the muzzle.
    public FixedVec3 weaponOffset;

    public ParametersCollection Parameters => parameters;
}

public sealed partial class SpellConfig : ConfigAsset, ISkillConfig
{
    public SpellId spellId;
    public AssetId<EntityTemplate> effectRef;
    public AssetId<EntityTemplate> scrollRef;

    /// In seconds.
    public Fixed cooldown;
    public ParametersCollection parameters = new();
    public AssetRefsCollection relatedAssets = new();

    public ParametersCollection Parameters => parameters;
}

public sealed partial class DashConfig : ConfigAsset, ISkillConfig
{
    public AssetId<EntityTemplate> prototypeRef;
    public AssetId<EntityTemplate> effectRef;

    /// Seconds for one charge.
    public Fixed cooldown;
    public ParametersCollection parameters = new();

    public ParametersCollection Parameters => parameters;
}

public sealed partial class ProjectileConfig : ConfigAsset
{
    public ProjectileId projectileId;
    public AssetId<EntityTemplate> prototypeRef;

    /// It looks for victims every so many ticks.
    public int projectileOverlapFreq;

    /// Half extents.
    public FixedVec3 projectileSize;
    public ParametersCollection parameters = new();
}
