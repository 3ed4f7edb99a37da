namespace Cairnfall.Sim;

/// Stays with a dashing hero to the end of the dash.
public sealed class DashEffectSystem : TickSystem, ISignalDashEffectCreated
{
    public override void Update(Frame frame) { }

    public void DashEffectCreated(Frame frame, EntityHandle effectRef, ref DashAbility dashAbility) { }
}
