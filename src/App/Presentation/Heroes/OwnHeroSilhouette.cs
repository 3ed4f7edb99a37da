using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Keeps the heroes findable: on ground of their own colour, in a crowd, and behind a boss or a pillar. Each stands in a ring that
/// shows over the crowd, in one colour for the local hero and in another for a companion. The local one also gets a halo and a
/// silhouette.
public sealed class OwnHeroSilhouette : SimulationView<Hero>
{
    public static readonly Color Blue = Color.Hex(0x3FB4FF);

    private GroundMark? ring;

    protected override void Initialize(Hero component)
    {
        var isOwn = EntityRef.IsLocalHeroEntity;
        Object.GetFirstBelow<SkinnedRenderer>()!.Silhouette = isOwn ? Blue : null;
        ring ??= new SceneObject("Ring", Object).Add(new GroundMark { Radius = 0.85f, ShowsThrough = true });
        ring.Material = isOwn ? MarkLooks.Own : MarkLooks.Companion;
    }

    /// The ring stays on the ground during a leap.
    protected override void OnLateUpdate() => ring?.Object.Position = Object.Position with { Y = 0 };
}
