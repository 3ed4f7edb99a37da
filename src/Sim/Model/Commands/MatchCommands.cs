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

public sealed class FinishGameCommand : KelSimulationCommand
{
    public bool isWin;
    public Fixed delayWindow;

    public override void Serialize(SimBitStream stream)
    {
        stream.Serialize(ref isWin);
        stream.Serialize(ref delayWindow);
    }

    public override void Execute(Frame frame, int playerIndex)
    {
        if (isWin)
            frame.Signals.GameVictory();
        else
            frame.Signals.GameDefeat();
    }
}

/// The player declined the revive or let it time out.
public sealed class HeroReviveTimedOutCommand : KelSimulationCommand
{
    public override void Serialize(SimBitStream stream) { }

    /// Only a hero that is alone in the match waits for a revive, so in company this changes nothing.
    public override bool IsAllowedInCompany(Frame frame, int playerIndex) => GetPlayerEntity(frame, playerIndex).IsValid;

    public override void Execute(Frame frame, int playerIndex) => frame.Global.heroWaitingForRevival = false;
}

public sealed class ShowEmojiCommand : KelSimulationCommand
{
    public EmojiId emojiId;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref emojiId);

    public override bool IsAllowedInCompany(Frame frame, int playerIndex) => Enum.IsDefined(emojiId);

    public override void Execute(Frame frame, int playerIndex) => frame.Events.EmojiSelected(GetPlayerEntity(frame, playerIndex), emojiId);
}
