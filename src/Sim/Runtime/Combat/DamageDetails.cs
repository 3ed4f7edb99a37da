namespace Cairnfall.Sim;

/// How a hit went.
public struct DamageDetails
{
    public DamageType damageType;
    public FrameBool isCritical;
    public FrameBool reductedByModifer;
    public Fixed armorDamageAmount;

    /// Of the victim, after the hit.
    public Fixed currentHealth;
}
