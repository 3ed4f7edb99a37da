using Cairnfall.App.Save;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The sounds of equipping and merging items. Each use picks a random clip.</summary>
public sealed record EquipmentSounds
{
    public AudioClipData[] MergeClips { get; init; } = [new(null)];
    public AudioClipData[] WeaponClips { get; init; } = [new(null)];
    public AudioClipData[] ArmorClips { get; init; } = [new(null)];
    public AudioClipData[] UnequipClips { get; init; } = [new(null)];

    /// <summary>No type of item plays these.</summary>
    public AudioClipData[] JeweleryClips { get; init; } = [];

    public AudioClipData RandomUnequipClip => Show.Chance.Of(UnequipClips);
    public AudioClipData RandomMergeClip => Show.Chance.Of(MergeClips);

    public AudioClipData? GetRandomItemClip(EquipmentType type) => type switch
    {
        EquipmentType.Weapon => Show.Chance.Of(WeaponClips),
        EquipmentType.Armor => Show.Chance.Of(ArmorClips),
        _ => null,
    };
}
