using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

/// <summary>How the interface shows a weapon, and how it is aimed.</summary>
public sealed record WeaponViewConfig(WeaponType WeaponType, Icon WeaponIcon)
{
    public string Description => Words.Of("weapons")[WeaponType].description;
    public AssetId<WeaponConfig> WeaponConfig { get; init; }
    public Template? BasicPointer { get; init; }
    public Template? SpecialPointer { get; init; }

    public Template? GetPointer(PointerType type) => type == PointerType.Basic ? BasicPointer : SpecialPointer;
}

public sealed record SpellViewConfig(SpellId SpellId, Icon SpellIcon)
{
    public string Description => Words.Of("spells")[SpellId].description;
    public AssetId<SpellConfig> SpellConfig { get; init; }
    public Template? Pointer { get; init; }
}

/// <summary>How the interface shows the dash, which all heroes share.</summary>
public sealed class DashViewConfig : AbstractConfig
{
    public Icon DashIcon { get; init; } = Icons.Foot;
    public string Description => Words.Of("spells")["Dash"].description;
    public required AssetId<DashConfig> DashConfig { get; init; }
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
