using Cairnfall.Sim;

namespace Cairnfall.App.Shell;

// The sounds of single screens. A null clip is silent.
public sealed partial class AudioConfig
{
    public AudioClipData MapSound { get; init; } = new(null);
    public AudioClipData ObjectiveCompletedSound { get; init; } = new(null);
    public AudioClipData SkillReadySound { get; init; } = new(null);
    public AudioClipData EmojiSound { get; init; } = new(null);
    public AudioClipData HeroItemUpgradeSound { get; init; } = new(null);
    public AudioClipData IngameItemCollectSound { get; init; } = new(null);
    public AudioClipData[] EquipmentTabSounds { get; init; } = [new(null)];
    public AudioClipData[] HeroLevelUpSounds { get; init; } = [new(null)];

    /// <summary>For a hero without an entry in HeroUnlockSounds.</summary>
    public AudioClipData HeroUnlockCommonSound { get; init; } = new(null);
    public Dictionary<HeroId, AudioClipData> HeroUnlockSounds { get; init; } = [];

    public PerkWindowSounds PerkWindowSounds { get; init; } = new();
    public ChestSounds ChestSounds { get; init; } = new();
    public EquipmentSounds EquipmentSounds { get; init; } = new();

    public AudioClipData? GetHeroUnlockSound(HeroId heroId) => HeroUnlockSounds.GetValueOrDefault(heroId);
}

public sealed record PerkWindowSounds
{
    public AudioClipData RandomizationSound { get; init; } = new(null);
    public AudioClipData[] WorldPerkSounds { get; init; } = [new(null)];
    public AudioClipData[] HeroPerkSounds { get; init; } = [new(null)];
    public AudioClipData[] HeroPerkHurryUpSounds { get; init; } = [new(null)];
}
