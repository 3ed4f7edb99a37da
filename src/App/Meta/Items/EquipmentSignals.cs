using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

// The int of every signal in this file is an item id.

public enum ItemMergeSlotType { None = 0, Upgrade = 1, Merge = 2 }

/// <summary>The kept item of a merge, before and after.</summary>
public readonly record struct ItemUpgradeResult(int ItemId, ItemSaveData OldSaveData, ItemSaveData NewSaveData);

public sealed class ItemCreatedSignal : KelSignal<int, AnalyticsSource>;

public sealed class ItemEquippedSignal : KelSignal<EquipmentType, int>;

public sealed class ItemUnEquippedSignal : KelSignal<EquipmentType, int>;

/// <summary>Also dispatched for an item that was seen before.</summary>
public sealed class ItemSeenSignal : KelSignal<int>;

/// <summary>The merge is stored and paid, and the merge slots are empty.</summary>
public sealed class ItemsMergedSignal : KelSignal<ItemUpgradeResult>;

public sealed class ItemAddedForMergeSignal : KelSignal<ItemMergeSlotType, int>;

public sealed class ItemRemovedFromMergeSignal : KelSignal<ItemMergeSlotType, int>;

public sealed class EquipItemButtonClickedSignal : KelSignal<int>;

public sealed class UnEquipItemButtonClickedSignal : KelSignal<int>;

public sealed class AddItemToMergeButtonClickedSignal : KelSignal<int>;

public sealed class RemoveItemFromMergeButtonClickedSignal : KelSignal<int>;
