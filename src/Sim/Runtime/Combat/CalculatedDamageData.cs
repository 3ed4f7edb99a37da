namespace Cairnfall.Sim;

/// <summary>What the computation of one hit on one victim comes to.</summary>
public readonly record struct CalculatedDamageData(
    Fixed CalculatedDamage,
    Fixed CalculatedArmorDamage,
    Fixed CalculatedDamageIncreaseMultiplier,
    Fixed CalculatedDamageReductionMultiplier,
    bool IsCritical);
