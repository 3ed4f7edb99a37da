namespace Cairnfall.Sim;

public sealed class ChangePauseStateCommand : KelSimulationCommand
{
    /// <summary>How long the pauses of a match may last in all, in ticks, if they stop another player too.</summary>
    public const int LongestInCompany = 30 * Frame.TicksPerSecond;

    public bool gamePaused;

    public override bool RunsInPause => true;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref gamePaused);

    /// <summary>Once the match is decided, no peer may put off its end.</summary>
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
