/*
 * Checks that a sudden mass of events allocates nothing and that each event is heard once, even
 * when ticks are played again. A rule sends the events from inside the ticks. The game first runs
 * to the tick before the second volley, and only what follows is measured.
 */
using static Cairnfall.Engine.Tests.Playground;

namespace Cairnfall.Engine.Tests;

public class EventQueueTest
{
    private const int FirstVolley = 20, SecondVolley = 50;

    /// <summary>With a partner, the tick of each volley is taken back and played again eight times.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_volley_eight_times_as_great_as_the_first_makes_no_garbage(bool isShared)
    {
        var shots = new Rule(frame =>
        {
            for (var left = frame.Number switch { FirstVolley => 150, SecondVolley => 1200, _ => 1 }; left > 0; left--)
                frame.Events.WandererFell(default, left, default);
        });
        using var game = new SimGame(new Playground(shots).Setup with
        {
            LocalPlayers = [Ann, Ben], Exchange = new Exchange(2) { IsShared = isShared, Delay = isShared ? 8 : 0 },
        });
        var heard = 0;
        game.Events.Subscribe<EventWandererFell>(this, _ => heard++);
        Play(SecondVolley - 1);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Play(SecondVolley + 30);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // 80 ticks less the two volley ticks send one event each: 150 + 1200 + 78 = 1428. A
        // replayed tick must not count twice.
        Assert.Equal(150 + 1200 + SecondVolley + 30 - 2, heard);

        void Play(int until)
        {
            while (game.PredictedFrame.Number < until)
                game.Tick();
        }
    }
}
