namespace Cairnfall.Sim;

/// The outcome of one hit.
public struct DamageDetails
{
    public DamageType damageType;
    public FrameBool isCritical;
    public FrameBool reductedByModifer;
    public Fixed armorDamageAmount;

    /// The victim's health after the hit.
    public Fixed currentHealth;
}
