/*
 * Checks that a module drawn as a map yields the right enemies, gate actions and waves. The ford
 * is loaded as the second module, and nothing is played: the test reads the module's configuration
 * and compares it with what the map should say.
 */
namespace Cairnfall.Sim.Tests.Modes;

public class CastTest
{
    [Fact]
    public void Everybody_knows_his_room_and_what_wakes_him()
    {
        using var match = new HeadlessMatch("start-landing", "std-stepping-ford");
        var ford = match.Frame.RuntimeConfig.proceduralMap.modules[1].GetModuleConfig(match.Frame);
        var present = ford.GetInitialEnemySpawnPoints(match.Frame);
        // The 1 passed to both methods is the ford's index among the modules. The comparison below
        // also fixes the order of the points.
        var cast = present.Select(point =>
        {
            var who = point.spawnWaves[0].types[0];
            return $"{who.id} {who.enemyOptions} {point.GetLockedAreaId(1)} {point.GetAggroTriggerId(1)}";
        });
        Assert.Equal(
        [
            .. Enumerable.Repeat("Skeleton IdleWithoutMovement -1 10", 5),
            .. Enumerable.Repeat("Skeleton IdleWithoutMovement -1 11", 2),
            .. Enumerable.Repeat("SkeletonMage IdleWithoutMovement -1 11", 2),
            .. Enumerable.Repeat("Skeleton IdleWithoutMovement 10 19", 2),
            "SpearMan IdleWithoutMovement 10 19",
        ], cast);

        var entrance = ford.Plan!.Things.SelectMany(thing => thing.Components.OfType<Gate_Prototype>())
            .Single(gate => gate.gateFunction == SimGateFunction.Entrance);
        // A gate action refers to an enemy by its place in the list of spawn points, so a change
        // in that order would wake the wrong one.
        Assert.True(present[entrance.gateActions[2].index].spawnWaves[0].types[0].isChampion);
        Assert.Equal(SimGateEventType.None, entrance.gateActions[3].trigger);

        var waves = ford.GetEnemyWaveSpawners(match.Frame);
        Assert.Equal((6, 3, 10), (waves.Count, waves[0].spawnWaves.Count, waves[0].GetLockedAreaId(1)));
        Assert.Equal(new FixedVec3(-9, 0, 21), waves[0].point);
    }
}
