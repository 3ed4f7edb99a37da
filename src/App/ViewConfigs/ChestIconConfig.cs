/*
 * Maps chest types to pictures through two static tables, one for chests and one for heaps and
 * stacks. GetIcon picks the table by IsChest and searches only that one. GetCurrencyIcon tries the
 * heaps first and, for a type that is not among them, asks GetIcon for the small heap of the
 * currency: a chest with Gems gives the GemS picture.
 */
using Cairnfall.App.Presentation;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

/// <summary>The picture of every chest, heap and stack.</summary>
public sealed class ChestIconConfig : AbstractConfig
{
    /// <summary>
    /// Built from ChestModels.All, so a chest added there gets its picture without a change here.
    /// </summary>
    private static readonly TypeData[] chestIcons =
        [.. ChestModels.All.Select(chest => new TypeData(chest.Type, new Still(set => chest.Stand(set)) { Turn = -24, Down = 17 }))];

    /// <summary>
    /// The first row is also the fallback of GetIcon, so moving CoinS changes what a missing heap
    /// looks like. Energy reuses a finished sign, which brings its own Turn and Down instead of
    /// those that Heap sets.
    /// </summary>
    private static readonly TypeData[] stackIcons =
    [
        Heap(ChestType.CoinS, Heaps.Coins.Handful), Heap(ChestType.CoinM, Heaps.Coins.Pouch),
        Heap(ChestType.CoinL, Heaps.Coins.Basket), Heap(ChestType.CoinXL, Heaps.Coins.Cart),
        Heap(ChestType.HeroTokenS, Heaps.Tokens.Handful), Heap(ChestType.HeroTokenM, Heaps.Tokens.Pouch),
        Heap(ChestType.HeroTokenL, Heaps.Tokens.Basket), Heap(ChestType.HeroTokenXL, Heaps.Tokens.Cart),
        Heap(ChestType.GemS, Heaps.Gems.Handful), Heap(ChestType.GemM, Heaps.Gems.Pouch),
        Heap(ChestType.GemL, Heaps.Gems.Basket), Heap(ChestType.GemXL, Heaps.Gems.Cart),
        Heap(ChestType.Gem2XL, set => Heaps.Gems.Fill(set, OakChest.Model)),
        Heap(ChestType.Gem3XL, set => Heaps.Gems.Fill(set, GildedChest.Model)),
        new(ChestType.EnergyS, Signs.MuchEnergy),
        Heap(ChestType.HeroCardStack, set => Heaps.Fan(set, SignModels.HeroCard)),
        Heap(ChestType.ItemCardStack, set => Heaps.Fan(set, HeapModels.ItemCard)),
        Heap(ChestType.BankHeroTokens, Heaps.Tokens.Jar),
    ];

    /// <summary>A type without a picture logs an error and gives the first chest or the first heap.</summary>
    public Icon GetIcon(ChestType type)
    {
        // A heap type missing from its table is not looked for among the chests, nor the other way
        // round.
        var icons = type.IsChest() ? chestIcons : stackIcons;
        var row = Array.Find(icons, row => row.ChestType == type);
        if (row is null)
            AppLog.LogError($"Couldn't find desired icon for chest: {type}");
        // Needs a table with at least one row, as the fallback is its first.
        return (row ?? icons[0]).Icon;
    }

    /// <summary>The heap of this type; for a chest, the smallest heap of the currency.</summary>
    public Icon GetCurrencyIcon(ChestType type, CurrencyType currency)
        => Array.Find(stackIcons, row => row.ChestType == type)?.Icon ?? GetIcon(currency switch
        {
            CurrencyType.Gems => ChestType.GemS,
            CurrencyType.HeroTokens => ChestType.HeroTokenS,
            CurrencyType.Energy => ChestType.EnergyS,
            _ => ChestType.CoinS,
        });

    /// <summary>
    /// Gives the heaps one common Turn and Down, so that they match each other; chests have their
    /// own pair.
    /// </summary>
    private static TypeData Heap(ChestType type, Action<SceneObject> build) => new(type, new Still(build) { Turn = -10, Down = 16 });

    private sealed record TypeData(ChestType ChestType, Icon Icon);
}
