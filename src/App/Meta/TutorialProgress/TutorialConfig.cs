using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

public sealed class TutorialConfig : AbstractConfig
{
    /// <summary>The hero of a new player.</summary>
    public HeroId defaultHeroId = HeroId.Hunter;

    /// <summary>The trophies from which shop and pass are open.</summary>
    public int trophiesToUnlockMenuFeatures = 20;
}
