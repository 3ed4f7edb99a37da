using Cairnfall.App;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

public static class Probe2
{
    public static void Run()
    {
        using var match = new RobotMatch("first-fight", HeroId.Hunter, 19);
        var frame = match.Game.VerifiedFrame;
        match.Game.Events.Subscribe<EventObjectDealDamage>(frame, e =>
        {
            if (frame.Has<Hero>(e.objectRef)) Console.WriteLine($"{frame.Number / 30.0:0.0} {e.aggressor} {(frame.TryGet<Npc>(e.aggressor, out var n) ? frame.Find(n.Value.npcConfig)!.npcId : NpcId.IMP)} level {n.Value.npcLevel} {e.damageAmount} {e.details.damageType} left {e.details.currentHealth}");
        });
        var last = ""; while (!match.IsOver && frame.Number < 9000) { match.Game.Tick(); var f = frame.Global.finishGameData; var now = $"init {f.finishGameInitialized} win {f.isWin} area {frame.Global.activeLockedArea} heroes {frame.Global.totalHeroCount} waiting {frame.Global.heroWaitingForRevival}"; if (now != last) Console.WriteLine($"{frame.Number} {last = now}"); }
    }
}
