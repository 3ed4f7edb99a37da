using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Weapons by name. Neither save holds this record, nor WeaponSaveData or WorldSaveData.</summary>
public sealed class Inventory
{
    public Dictionary<string, WeaponSaveData>? Weapons { get; set; }
}

public sealed class WeaponSaveData
{
    public WeaponType WeaponType { get; set; }
    public int WeaponLevel { get; set; }
    public float AttackSpeed { get; set; }
    public float Damage { get; set; }
}

public sealed class WorldSaveData
{
    public int CurrentStage { get; set; }
}
