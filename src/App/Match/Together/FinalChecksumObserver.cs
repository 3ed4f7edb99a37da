using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>For developers: prints the checksum of the game over's tick, which must be the same on both machines.</summary>
public sealed class FinalChecksumObserver : IDisposable
{
    public void Initialize() => SimRunner.Events.Subscribe<EventGameOver>(this, Print);
    public void Dispose() => SimRunner.Events.Unsubscribe(this);

    private static void Print(EventGameOver over)
        => Terminal.Say($"The match ended in tick {over.Tick} with the checksum {KelSimulation.Game?.Recording?.HashOf(over.Tick):x16}.");
}
