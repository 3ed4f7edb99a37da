using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

public sealed class TutorialConfig : AbstractConfig
{
    /// Whom a new player begins with.
    public HeroId defaultHeroId = HeroId.Hunter;
}
