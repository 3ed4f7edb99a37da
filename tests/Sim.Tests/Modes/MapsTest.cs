namespace Cairnfall.Sim.Tests.Modes;

public class MapsTest
{
    [Fact]
    public void Every_module_is_there_with_its_map()
    {
        var modules = GameFolder.Assets.All.OfType<MapModuleConfig>().ToList();
        Assert.NotEmpty(modules);
        Assert.All(modules, module => Assert.NotNull(GameFolder.Assets.Find(module.Map)));
    }
}
