namespace Cairnfall.Sim;

/// Makes a hero for every player whose record arrives.
public sealed class RealPlayerSystem : TickSystem, IPlayerDataSet
{
    public override void Update(Frame frame) { }

    public void OnPlayerDataSet(Frame frame, PlayerSlot player) { }
}
