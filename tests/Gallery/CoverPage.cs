using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>
/// The player's own hero behind the troll on the left, up to her chest in the ground in the middle, as in a roll, and inside a friend
/// beside that; farther back in a white flash; on the right a mark whose far right is cut off.
/// </summary>
internal static class CoverPage
{
    public static void Build()
    {
        Studio.MatchCamera(Vector3.Zero, 48);
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat("..............", 9)));
        Studio.Stand(Troll.Figure, -7, -2);
        Studio.Stand(Wizard.Figure, 3, -0.3f);
        foreach (var (x, y, z) in new[] { (-7, 0, 0), (0, -1, 0), (3, 0, 0), (0, 0, 4) })
        {
            var hero = Studio.Stand(Hunter.Figure, x, z).Object;
            hero.Position += new Vector3(0, y, 0);
            hero.Get<SkinnedRenderer>()!.Silhouette = OwnHeroSilhouette.Blue;
        }
        new SceneObject("Flash") { Position = new Vector3(0, 2, 3), LocalScale = new Vector3(1.4f) }.Add(new MeshRenderer(Bits.Flash));
        var mark = new SceneObject("Mark") { Position = new Vector3(7, 0, 0) }
            .Add(new GroundMark { Radius = 3, Material = MarkLooks.Danger, Fill = 1 });
        mark.Reaches = [.. Enumerable.Range(0, GroundMark.Rays).Select(ray => mark.AngleOfRay(ray) is > 0 and < 90 ? 1f : 4)];
    }
}
