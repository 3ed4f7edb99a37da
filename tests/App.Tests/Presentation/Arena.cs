using Cairnfall.App.Match;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// Fixture: a hero on the practice meadow, with enemies that the test spawns.
public abstract class Arena : IDisposable
{
    private const double Picture = 1 / 60.0;

    private readonly Visit visit;

    protected Arena(string hero = "hunter")
    {
        visit = Visit.ThatPlays("--match", "practice", "--hero", hero);
        Until(() => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null);
    }

    protected static Frame Frame => KelSimulation.Frame!;
    protected static EntityHandle Hero => GameplayAPI.LocalPlayerModel!.HeroEntityRef!.Value;
    protected static ref FixedVec3 HeroPlace => ref Frame.Get<SimTransform>(Hero).Position;

    public void Dispose()
    {
        visit.Dispose();
        GC.SuppressFinalize(this);
    }

    /// Spawns an awake enemy `away` units ahead of the hero.
    protected static EntityHandle Meet(NpcId kind, bool isChampion, int away)
        => NpcFactory.CreateNpc(Frame, kind, isChampion, HeroPlace + FixedVec3.Forward * away, FixedQuat.Identity,
            new AggroData { isAggressive = true, aggroTriggerId = -1 }, forcedLevel: 1);

    /// Runs frames until the condition holds, for 30 seconds at most.
    protected static void Until(Func<bool> condition)
    {
        for (var left = 1800; left > 0 && !condition(); left--)
            Show.Current.Frame(Picture);
        Assert.True(condition());
    }
}
