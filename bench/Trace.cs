using Cairnfall.App;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

public static class Trace
{
    public static void Run()
    {
        var spec = Environment.GetEnvironmentVariable("T")!.Split(',');
        using var match = new RobotMatch("first-fight", Enum.Parse<HeroId>(spec[0]), int.Parse(spec[1]));
        var (from, to, step) = (int.Parse(spec[2]), int.Parse(spec[3]), int.Parse(spec[4]));
        var frame = match.Game.VerifiedFrame;
        foreach (var m in frame.JexResolveList(frame.Global.DynamicMapData.modules))
            Console.WriteLine($"module {m.globalModuleIndex} offset {m.offset.ToFixedVec3} exit {m.exitPosition.ToFixedVec3}");
        while (frame.Number < to && !match.IsOver)
        {
            match.Game.Tick();
            if (frame.Number < from || frame.Number % step != 0) continue;
            var line = $"{frame.Number / 30.0:0.0} ";
            foreach (var (e, h, t, l) in frame.Each<Hero, SimTransform, LivingObject>())
            {
                var input = Hero.GetInput(frame, e);
                line += $"at {t.Value.Position.XZ.ToStage():0.0} hp {l.Value.CurrentHealthNormalized.ToStage():0.00} {(input.movementPressed ? input.movementAngle.ToStage() : 999):0} {input.skillType} {(input.attackPressed?"P":"")} | ";
            }
            foreach (var (e, n, t) in frame.FilterAlive<Npc, SimTransform>())
            {
                var who = frame.Find(n.Value.npcConfig)!;
                if (Environment.GetEnvironmentVariable("S") != null && n.Value.aggroData.isAggressive && frame.TryGet<StateMachineAgent>(e, out var ag)) line += $"{ag.Value.StateName(frame)}{ag.Value.TimeInState.ToStage():0.0}:{frame.Get<NavPathfinder>(e).IsActive}:";
                line += $"{who.npcId}{(who.isChampion ? "!" : "")}{(n.Value.aggroData.isAggressive ? "" : "z")}{(frame.Has<DangerMarker>(e) ? "*" : "")} {t.Value.Position.XZ.ToStage():0.0} ";
            }
            foreach (var (e, g, t) in frame.Each<Cairnfall.Sim.Gate, SimTransform>()) if (g.Value.locked) line += $" shut {t.Value.Position.Z}";
            Console.WriteLine(line);
        }
    }
}
