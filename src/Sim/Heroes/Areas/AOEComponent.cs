namespace Cairnfall.Sim;

public enum AOEId { None = 0, InstantDamageAOE = 1, DamageOverTimeAOE = 2 }

/// <summary>Says which kind of area the entity carries.</summary>
public partial struct AOEComponent : IComponent
{
    public AOEId aoeId;
}
