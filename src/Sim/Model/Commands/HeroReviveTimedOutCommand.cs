namespace Cairnfall.Sim;

/// The player declined the revive or let it time out.
public sealed class HeroReviveTimedOutCommand : KelSimulationCommand
{
    public override void Serialize(SimBitStream stream) { }

    /// Only a hero that is alone in the match waits for a revive, so in company this changes nothing.
    public override bool IsAllowedInCompany(Frame frame, int playerIndex) => GetPlayerEntity(frame, playerIndex).IsValid;

    public override void Execute(Frame frame, int playerIndex) => frame.Global.heroWaitingForRevival = false;
}
