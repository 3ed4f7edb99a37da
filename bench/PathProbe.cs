/*
 * Prints the paths that the navigation mesh of a real match finds from 20 starts, z 2 to 21 at x
 * 0.9, to one far target.
 */
using Cairnfall.App;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

public static class PathProbe
{
    public static void Run()
    {
        using var match = new RobotMatch("first-fight", HeroId.Hunter, 1);
        var frame = match.Game.VerifiedFrame;
        match.Game.Tick();
        var mesh = frame.GetNavMesh()!;
        for (Fixed z = 2; z < 22; z += 1)
        {
            var corners = new FixedVec3[32];
            // Only the first count corners are filled in, so the print cuts the buffer there.
            var result = mesh.FindPath(new FixedVec3(Fixed.Ratio(9, 10), 0, z), new FixedVec3(0, 0, 50), frame.NavigationRegions, corners, out var count);
            Console.WriteLine($"{z} ground {mesh.Contains(new FixedVec3(Fixed.Ratio(9, 10), 0, z), frame.NavigationRegions)} {result} {string.Join(' ', corners[..count].Select(c => $"{c.X}/{c.Z}"))}");
        }
    }
}
