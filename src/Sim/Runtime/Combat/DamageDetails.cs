namespace Cairnfall.Sim;

/// <summary>The outcome of one hit.</summary>
public struct DamageDetails
{
    public DamageType damageType;
    public FrameBool isCritical;
    public FrameBool reductedByModifer;
    public Fixed armorDamageAmount;

    /// <summary>The victim's health after the hit.</summary>
    public Fixed currentHealth;
}
