using Cairnfall.App.Save;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// <summary>The key of a group of items that can be merged. HeroId None means that there is no such group.</summary>
public readonly record struct ItemsToMergeData(HeroId HeroId, EquipmentType EquipmentType, Rarity Rarity);
