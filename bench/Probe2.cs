using Cairnfall.App;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

public static class Probe2
{
    public static void Run()
    {
        using var match = new RobotMatch("first-fight", HeroId.Hunter, 36);
        var frame = match.Game.VerifiedFrame;
        while (frame.Number < 7500) match.Game.Tick();
        foreach (var (e, t, c) in frame.Each<SimTransform, Collectible>())
                Console.WriteLine($"{e} {t.Value.Position} {c.Value.collectibleId} dropped {c.Value.isDropped} picked {c.Value.isPicked} owner {c.Value.owner} timer {c.Value.timer.IsCountingCompleted(frame)} ground {frame.GetNavMesh()!.Contains(t.Value.Position, frame.NavigationRegions)}");
        foreach (var (e, t, h) in frame.Each<SimTransform, CollectiblePickerComponent>())
        {
            var corners = new FixedVec3[32];
            var r = frame.GetNavMesh()!.FindPath(t.Value.Position, new FixedVec3(Fixed.Ratio(678, 100), 0, Fixed.Ratio(-214, 100)), frame.NavigationRegions, corners, out var n);
            Console.WriteLine($"hero {e} {t.Value.Position} {r} {string.Join(' ', corners[..n])}");
        }
    }
}
