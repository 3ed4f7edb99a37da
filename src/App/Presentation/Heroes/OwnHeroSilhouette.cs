using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// Keeps the local hero findable: on ground of its own colour, in a crowd, and behind a boss or a pillar. It gets a halo, a
/// silhouette and a ring underfoot that shows over the crowd. A companion stands in a ring of another colour.
/// </summary>
public sealed class OwnHeroSilhouette : SimulationView<Hero>
{
    public static readonly Color Blue = Color.Hex(0x3FB4FF);

    private GroundMark? ring;

    protected override void Initialize(Hero component)
    {
        var isOwn = EntityRef.IsLocalHeroEntity;
        Object.GetFirstBelow<SkinnedRenderer>()!.Silhouette = isOwn ? Blue : null;
        ring ??= new SceneObject("Ring", Object).Add(new GroundMark { Radius = 0.85f });
        ring.ShowsThrough = isOwn;
        ring.Material = isOwn ? MarkLooks.Own : MarkLooks.Companion;
    }

    /// <summary>The ring stays on the ground during a leap.</summary>
    protected override void OnLateUpdate() => ring?.Object.Position = Object.Position with { Y = 0 };
}
