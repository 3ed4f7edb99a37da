using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App;

/// Marks count where feet stand, and blows reach heroes at their skin: a true mark is larger than its blow by so much.
internal static class HeroGirth
{
    /// In units; all heroes are equally thick. 0 before the first one has come.
    public static float Of(Frame frame)
    {
        foreach (var (_, _, body) in frame.Each<Hero, SimCollider>())
            return body.Value.Shape.BoundingRadius.ToStage();
        return 0;
    }
}
