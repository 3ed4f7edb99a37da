namespace Cairnfall.Sim;

/// Of the lancer and the troll.
public struct ChargeData
{
    /// Who was hit already: everybody is hit once in a charge.
    public FrameHashSetPtr<EntityHandle> heroAfterDamage;

    /// How far the charge runs past its target.
    public Fixed chargeOvershoot;
    public Fixed chargeDuration;
}
