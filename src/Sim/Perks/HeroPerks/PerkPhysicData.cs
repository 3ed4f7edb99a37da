namespace Cairnfall.Sim;

/// <summary>For pending physics queries of a hero's perks. No rule adds it: the shock wave keeps its query in WaveAfterDamage.</summary>
public partial struct PerkPhysicData : IComponent
{
    public FrameListPtr<PhysicQueryIndex> indexes;
}
