using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

public sealed class TutorialConfig : AbstractConfig
{
    /// The hero of a new player.
    public HeroId defaultHeroId = HeroId.Hunter;

    /// The trophies from which shop and pass are open.
    public int trophiesToUnlockMenuFeatures = 20;
}
