namespace Cairnfall.Sim;

/// <summary>The player declined the revive or let it time out.</summary>
public sealed class HeroReviveTimedOutCommand : KelSimulationCommand
{
    public override void Serialize(SimBitStream stream) { }

    /// <summary>Only a hero that is alone in the match waits for a revive, so in company this changes nothing.</summary>
    public override bool IsAllowedInCompany(Frame frame, int playerIndex) => GetPlayerEntity(frame, playerIndex).IsValid;

    public override void Execute(Frame frame, int playerIndex) => frame.Global.heroWaitingForRevival = false;
}
