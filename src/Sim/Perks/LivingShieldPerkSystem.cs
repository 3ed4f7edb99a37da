namespace Cairnfall.Sim;

public static class LivingShieldPerkSystem
{
    /// The share of the hit that a hero's helpers take for it, 0 to 1.
    public static Fixed GetDamageReductionFromLivingShield(Frame frame, EntityHandle hero, Attack attack) =>
        throw new NotImplementedException("helpers as shields");
}
