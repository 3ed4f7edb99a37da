namespace Cairnfall.Sim;

/// The state of a charge attack, shared by the lancer and the troll.
public struct ChargeData
{
    /// Targets already hit; a charge hits each target once.
    public FrameHashSetPtr<EntityHandle> heroAfterDamage;

    /// How far the charge runs past its target.
    public Fixed chargeOvershoot;
    public Fixed chargeDuration;
}
