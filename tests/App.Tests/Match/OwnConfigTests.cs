using Cairnfall.App.Meta;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;
using Cairnfall.Shelf;
using Cairnfall.Sim;

namespace Cairnfall.App.Tests.Match;

public sealed class OwnConfigTests
{
    [Fact]
    public void Every_configuration_that_a_host_can_build_passes_the_guests_check()
    {
        var maps = SimulationAssets.All.All.OfType<DefinedMapConfig>().Select(map => Path.GetFileName(map.Path));
        var matches =
            from tier in AllTrophiesTiersConfig.From(AppContent.All).RegularTiers.Index()
            from match in tier.Item.gameModes.Select(mode => $"{mode}").Concat(maps)
            from seed in Enumerable.Range(1, 20)
            select new StartOptions { Match = match, Tier = tier.Index + 1, Seed = seed, HasBot = true };
        Assert.All(matches, options =>
        {
            var config = RobotMatch.Configure(options, RobotMatch.HeroOf(options));
            config.DevVersion = false;
            Assert.Null(RuntimeConfigCheck.FindFault(config.ToByteArray(), SimulationAssets.All));
        });
    }
}
