using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public enum EquipmentType { None = 0, Weapon = 1, Armor = 2 }

public enum Rarity { None = 0, Common = 1, Uncommon = 2, Rare = 3, Epic = 4, Mythic = 5, Legendary = 6, Infinite = 7 }

/// <summary>One piece of equipment. Equality ignores IsSeen.</summary>
public record struct ItemSaveData
{
    public EquipmentType EquipmentType { get; set; }
    public Rarity Rarity { get; set; }

    /// <summary>None: any hero can wear it.</summary>
    public HeroId HeroId { get; set; }
    public int BaseStat { get; set; }
    public List<ItemEffectData>? ItemEffects { get; set; }
    public bool IsSeen { get; set; }

    public readonly bool Equals(ItemSaveData other)
        => (EquipmentType, Rarity, HeroId, BaseStat) == (other.EquipmentType, other.Rarity, other.HeroId, other.BaseStat)
            && (ItemEffects ?? []).SequenceEqual(other.ItemEffects ?? []);

    public override readonly int GetHashCode() => HashCode.Combine(EquipmentType, Rarity, HeroId, BaseStat);
}

/// <summary>One effect of an item. Stored both as fields and as properties; on reading, the later one in the text wins.</summary>
public struct ItemEffectData(ItemEffectId itemEffectId, Rarity itemEffectRarity, float stat) : IEquatable<ItemEffectData>
{
    public ItemEffectId itemEffectId = itemEffectId;
    public Rarity itemEffectRarity = itemEffectRarity;
    public float stat = stat;

    public ItemEffectId ItemEffectId { readonly get => itemEffectId; set => itemEffectId = value; }
    public Rarity ItemEffectRarity { readonly get => itemEffectRarity; set => itemEffectRarity = value; }
    public float Stat { readonly get => stat; set => stat = value; }

    /// <summary>Stats are compared with a floating-point tolerance.</summary>
    public readonly bool Equals(ItemEffectData other)
        => (itemEffectId, itemEffectRarity) == (other.itemEffectId, other.itemEffectRarity)
            && Math.Abs(stat - other.stat) < Math.Max(1e-6f * Math.Max(Math.Abs(stat), Math.Abs(other.stat)), 8 * float.Epsilon);

    public override readonly bool Equals(object? other) => other is ItemEffectData effect && Equals(effect);
    public override readonly int GetHashCode() => HashCode.Combine(itemEffectId, itemEffectRarity);
}
