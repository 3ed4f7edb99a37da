namespace Cairnfall.Sim;

/// What the computation of one hit on one victim comes to.
public readonly record struct CalculatedDamageData(
    Fixed CalculatedDamage,
    Fixed CalculatedArmorDamage,
    Fixed CalculatedDamageIncreaseMultiplier,
    Fixed CalculatedDamageReductionMultiplier,
    bool IsCritical);
