namespace Cairnfall.App.Save;

/// <summary>One unlocked hero.</summary>
public sealed class HeroSaveData
{
    public const int EmptySlot = -1;

    public int HeroLevel { get; set; }

    /// <summary>Cards not yet spent on a level.</summary>
    public int CollectedHeroCards { get; set; }
    public bool IsSeen { get; set; }

    // Keys of the save's items.
    public int WeaponItem { get; set; }
    public int ArmorItem { get; set; }
}
