namespace Cairnfall.Sim;

/// <summary>Checks a hero setup that may come from another machine. A fault is "field: reason"; null means there is none.</summary>
public static class HeroSetupCheck
{
    /// <summary>Health and damage grow by a tenth with each level. Far above this one they overflow, and the hero begins dead.</summary>
    public const int HighestLevel = 100;

    private const int LongestPlayerId = 64;
    private const int MostEffects = 64, MostParameters = 8;

    /// <summary>A weapon and an armor may each bring an effect once.</summary>
    private const int MostOfOneEffect = 2;

    /// <summary>Well above the best items (500 health, 3 arrows), and low enough that three such heroes cannot fill the frame.</summary>
    private const int HighestAmount = 1000, HighestCount = 24;

    /// <summary>Parameters are percentages or angles.</summary>
    private const int HighestParameter = 360;

    /// <summary>Covers all but the equipment. The nickname is never refused: it is cleaned where it is shown.</summary>
    public static string? FindFault(HeroSetup setup, AssetDatabase assets, GlobalGameConfig game) =>
        Fault.Unless(assets.Find(game.allHeroesCollection)!.GetHeroById(setup.heroId) != null, "heroId", $"{setup.heroId} is unknown")
        ?? Fault.Unless(assets.Find(setup.dashConfigRef) != null, "dashConfigRef", $"{setup.dashConfigRef} is no dash")
        ?? Fault.Outside("heroLevel", setup.heroLevel, 1, HighestLevel)
        ?? Fault.Unless(IsFitForLog(setup.playerId ?? ""), "playerId", "it is too long or holds control characters");

    public static string? FindEquipmentFault(HeroSetup setup) =>
        Fault.InList("heroItemEffects", setup.heroItemEffects, MostEffects, effect =>
            Fault.Undefined("itemEffectId", effect.itemEffectId)
            ?? Fault.Unless(setup.heroItemEffects.Count(other => other.itemEffectId == effect.itemEffectId) <= MostOfOneEffect,
                "itemEffectId", $"{effect.itemEffectId} is listed more than {MostOfOneEffect} times")
            ?? Fault.Outside("effectStat", effect.effectStat, 0, IsCount(effect.itemEffectId) ? HighestCount : HighestAmount)
            ?? Fault.InList("parameters", effect.parameters, MostParameters, parameter =>
                Fault.Outside("value", parameter.value, 0, HighestParameter)));

    private static bool IsCount(ItemEffectId effect) => effect is ItemEffectId.IncreaseArrowCount or ItemEffectId.IncreaseSpawnCount;

    private static bool IsFitForLog(string text) => text.Length <= LongestPlayerId && !text.Any(char.IsControl);
}
