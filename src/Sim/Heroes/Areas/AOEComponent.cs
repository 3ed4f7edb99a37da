namespace Cairnfall.Sim;

public enum AOEId { None = 0, InstantDamageAOE = 1, DamageOverTimeAOE = 2 }

/// Says which kind of area the entity carries.
public partial struct AOEComponent : IComponent
{
    public AOEId aoeId;
}
