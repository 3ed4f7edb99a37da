using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Keeps the local hero findable: on ground of its own colour, in a crowd, and behind a boss or a pillar.
public sealed class OwnHeroSilhouette : SimulationView<Hero>
{
    public static readonly Color Blue = Color.Hex(0x3FB4FF);

    protected override void Initialize(Hero component)
        => Object.GetFirstBelow<SkinnedRenderer>()!.Silhouette = EntityRef.IsLocalHeroEntity ? Blue : null;
}
