using Cairnfall.Sim;

namespace Cairnfall.App;

public sealed class TutorialConfig : AbstractConfig
{
    /// Whom a new player begins with.
    public HeroId defaultHeroId = HeroId.Hunter;
}
