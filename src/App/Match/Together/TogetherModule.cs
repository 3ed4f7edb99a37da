using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// Watches over a running match with a second player.
public sealed class TogetherModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<OpenRoomModel>();
        injectionBinder.Bind<FinalChecksumObserver>();
    }

    public override void BindCommands()
    {
        if (GetInstance<Game>() is NetworkGame)
            BindSignalToCommand<ApplicationQuittingSignal, LeaveRoomCommand>();
    }

    public override void Initialize()
    {
        GetInstance<OpenRoomModel>().Initialize();
        if (GetInstance<Game>() is NetworkGame && GetInstance<StartOptions>().IsDevelopment)
            GetInstance<FinalChecksumObserver>().Initialize();
    }
}

/// For developers: prints the checksum of the game over's tick, which must be the same on both machines.
public sealed class FinalChecksumObserver : IDisposable
{
    public void Initialize() => SimRunner.Events.Subscribe<EventGameOver>(this, over
        => Terminal.Say($"The match ended in tick {over.Tick} with the checksum {KelSimulation.Game?.Recording?.HashOf(over.Tick):x16}."));

    public void Dispose() => SimRunner.Events.Unsubscribe(this);
}

/// Says goodbye when the window is closed, so that the other player need not wait for a time-out.
public sealed class LeaveRoomCommand : KelCommand
{
    [Inject] private readonly Game? game = null;

    public override void Execute() => game?.Destroy();
}
