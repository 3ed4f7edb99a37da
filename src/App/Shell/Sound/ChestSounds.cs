using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The sounds of opening a chest; the rarer a card, the grander its sound.</summary>
public sealed record ChestSounds
{
    public AudioClipData CardThrow { get; init; } = new(null);
    public AudioClipData ChestLanding { get; init; } = new(null);
    public AudioClipData PowerUpOpening { get; init; } = new(null);
    public AudioClipData OpeningAftermath { get; init; } = new(null);
    public AudioClipData ItemLessThanCommon { get; init; } = new(null);
    public AudioClipData ItemCommon { get; init; } = new(null);
    public AudioClipData ItemRare { get; init; } = new(null);
    public AudioClipData ItemEpic { get; init; } = new(null);

    public AudioClipData? GetClipByHeroRarity(HeroRarity rarity) => rarity switch
    {
        HeroRarity.Base => ItemCommon,
        HeroRarity.Rare => ItemRare,
        HeroRarity.Mythic => ItemEpic,
        _ => null,
    };

    public AudioClipData? GetClipByItemRarity(Rarity rarity) => rarity switch
    {
        Rarity.Common or Rarity.Uncommon => ItemCommon,
        Rarity.Rare or Rarity.Epic => ItemRare,
        Rarity.Mythic or Rarity.Legendary or Rarity.Infinite => ItemEpic,
        _ => null,
    };

    public AudioClipData? GetClipByCurrencyType(CurrencyType type)
    {
        if (type is CurrencyType.Coins or CurrencyType.HeroTokens or CurrencyType.Energy)
            return ItemLessThanCommon;
        if (type == CurrencyType.Gems)
            return ItemRare;
        Show.Log.Error("Tried to get non existent currency SFX");
        return null;
    }
}
