namespace Cairnfall.Sim;

/// <summary>A player's request beside the input word. It is executed once, after the physics step of its tick.</summary>
public abstract class KelSimulationCommand : PlayerCommand
{
    public abstract void Execute(Frame frame, int playerIndex);

    /// <summary>
    /// Whether the command is executed when it comes from a peer, or while a second human plays. Those of the tutorial, the solo
    /// revive and the developers are not: they would let one player cheat in another's match, or end it.
    /// </summary>
    public virtual bool IsAllowedInCompany(Frame frame, int playerIndex) => frame.RuntimeConfig.DevVersion;

    /// <summary>The sender's hero, or none.</summary>
    protected static EntityHandle GetPlayerEntity(Frame frame, int playerIndex) => RealPlayer.FindHero(frame, new PlayerSlot(playerIndex));
}

/// <summary>The commands that a match knows. Peers name them by their place in this list.</summary>
public static class PlayerCommands
{
    public static Func<PlayerCommand>[] Of(RuntimeConfig config) =>
    [
        () => new ChangePauseStateCommand(),
        () => new ActivatePerkCommand(),
        () => new ShowEmojiCommand(),
        () => new EnableDisableSteeringCommand(),
        () => new FinishGameCommand(),
        () => new ReviveHeroCommand(),
        () => new HeroReviveTimedOutCommand(),
        () => new CallDashCommand(),
        () => new ChangeSpellCooldownCommand(),
        .. config.DevVersion ? ForDevelopers : [],
    ];

    private static Func<PlayerCommand>[] ForDevelopers =>
    [
        () => new DevActivatePerkCommand(),
        () => new SimulationDevCommand(),
        () => new SpawnNPCCommand(),
    ];
}
