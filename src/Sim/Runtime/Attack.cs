namespace Cairnfall.Sim;

/// One hit on one or many. Everything that hurts goes this way.
public sealed class Attack(EntityHandle aggressor, Fixed damage, DamageType damageType)
{
    public EntityHandle Aggressor => aggressor;
    public Fixed Damage => damage;
    public DamageType DamageType => damageType;

    public Attack AddSingleTarget(EntityHandle victim) => throw new NotImplementedException("who is hit");

    /// True when somebody lost health.
    public bool Perform(Frame frame) => throw new NotImplementedException("damage");
}
