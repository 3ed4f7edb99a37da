namespace Cairnfall.Sim;

public sealed class ChangePauseStateCommand : KelSimulationCommand
{
    /// In ticks: all pauses of a match together, when they stop another player too.
    public const int LongestInCompany = 30 * Frame.TicksPerSecond;

    public bool gamePaused;

    public override bool RunsInPause => true;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref gamePaused);

    /// A resume enables the systems that the finish has disabled, and they start the finish anew: a peer could put off the end forever.
    public override bool IsAllowedInCompany(Frame frame, int playerIndex) => gamePaused
        ? frame.Global.ticksPausedInCompany < LongestInCompany && !frame.Global.finishGameData.finishGameInitialized
        : frame.IsPaused;

    public override void Execute(Frame frame, int playerIndex)
    {
        if (!gamePaused)
        {
            frame.EnableAllSystem();
            return;
        }
        if (!frame.IsPaused)
            frame.Global.pausingPlayer = new PlayerSlot(playerIndex);
        frame.DisableAllSystem();
    }
}
