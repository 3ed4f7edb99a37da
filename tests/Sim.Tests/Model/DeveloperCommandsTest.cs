/*
 * Executes developer commands directly on the frame of a small room and checks that each leaves
 * its mark. The developer flag, the player's hero and the drop counter are set up first.
 */
using Cairnfall.Sim.Tests.Modes;

namespace Cairnfall.Sim.Tests.Model;

public class DeveloperCommandsTest
{
    /// <summary>The content has every kind of enemy, so each can be spawned.</summary>
    [Fact]
    public void Developers_get_what_there_is()
    {
        using var match = new RoomMatch(RoomMatch.SmallRoom);
        match.Frame.RuntimeConfig.DevVersion = true;
        match.Put(match.Heroes[0], 0, 9);
        match.Do(frame =>
        {
            frame.Set(match.Heroes[0], new RealPlayer { playerRef = new PlayerSlot(0) });
            frame.SetSingleton(new DropEquipmentOrbSingleton());
        });
        match.Do(frame => new SimulationDevCommand { devCommand = SimulationDevCommand.DevCommandType.DropItem }.Execute(frame, 0));
        // The counter was created just above, so 1 means exactly this drop.
        Assert.Equal(1, match.Frame.GetSingleton<DropEquipmentOrbSingleton>().currentEquipmentDrops);
        foreach (var kind in Enum.GetValues<NpcId>())
        {
            // Counted anew for each kind, because enemies from earlier rounds may still be alive;
            // only the difference matters.
            var before = Count(match.Frame);
            match.Do(frame => new SpawnNPCCommand { npcType = kind }.Execute(frame, 0));

            // The container brings its first frog.
            Assert.Equal(before + (kind == NpcId.FrogBossContainer ? 2 : 1), Count(match.Frame));
        }
    }

    /// <summary>
    /// Leaves out dead enemies, so a spawned one has to be alive to count.
    /// </summary>
    private static int Count(Frame frame)
    {
        var count = 0;
        foreach (var _ in frame.FilterAlive<Npc>())
            count++;
        return count;
    }
}
