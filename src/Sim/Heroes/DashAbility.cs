namespace Cairnfall.Sim;

public partial struct DashAbility
{
    public void Cast(Frame frame, FixedVec3 position, FixedVec3 direction) => throw new NotImplementedException("dashes");
}
