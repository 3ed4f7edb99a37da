using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Keeps the local hero findable: on ground of its own colour, in a crowd, and behind a boss or a pillar. It gets a halo, a
/// silhouette and a ring underfoot.
public sealed class OwnHeroSilhouette : SimulationView<Hero>
{
    public static readonly Color Blue = Color.Hex(0x3FB4FF);

    private SceneObject? ring;

    protected override void Initialize(Hero component)
    {
        var isOwn = EntityRef.IsLocalHeroEntity;
        Object.GetFirstBelow<SkinnedRenderer>()!.Silhouette = isOwn ? Blue : null;
        if (isOwn && ring is null)
        {
            ring = new SceneObject("OwnRing", Object);
            ring.Add(new GroundMark { Radius = 0.78f, Material = MarkLooks.Own });
        }
        ring?.Active = isOwn;
    }

    /// The ring stays on the ground during a leap.
    protected override void OnLateUpdate() => ring?.Position = Object.Position with { Y = 0 };
}
