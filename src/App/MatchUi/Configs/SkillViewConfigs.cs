using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// How the interface shows a weapon, and how it is aimed.
public sealed record WeaponViewConfig(WeaponType WeaponType, string Description, Icon WeaponIcon)
{
    public AssetId<WeaponConfig> WeaponConfig { get; init; }
    public Template? BasicPointer { get; init; }
    public Template? SpecialPointer { get; init; }

    public Template? GetPointer(PointerType type) => type == PointerType.Basic ? BasicPointer : SpecialPointer;
}

public sealed record SpellViewConfig(SpellId SpellId, string Description, Icon SpellIcon)
{
    public AssetId<SpellConfig> SpellConfig { get; init; }
    public Template? Pointer { get; init; }
}

/// All heroes dash alike.
public sealed class DashViewConfig : AbstractConfig
{
    public Icon DashIcon { get; init; } = Icons.Foot;
    public string Description { get; init; } = "A quick roll in the direction you walk.";
    public AssetId<DashConfig> DashConfig { get; init; } = new(AssetId.Of("dash/roll"));
    public Template? Pointer { get; init; }
}

public sealed class AllWeaponsViewCollection : AllViewConfigsCollection<WeaponType, WeaponViewConfig>
{
    protected override WeaponType IdOf(WeaponViewConfig config) => config.WeaponType;
}

public sealed class AllSpellsViewCollection : AllViewConfigsCollection<SpellId, SpellViewConfig>
{
    protected override SpellId IdOf(SpellViewConfig config) => config.SpellId;
}
