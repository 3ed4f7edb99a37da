using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

public sealed class TestModeTests
{
    [Fact]
    public void A_scene_for_trying_things_out_boots_the_application_once_more()
    {
        using var visit = new Visit();
        visit.Wait(() => PerShow<ContextTree>.Current.Find<GameLoaderContext>() is not null);
        new SceneObject("Test").Add<TestModeContextView>();
        visit.Wait(() => PerShow<ContextTree>.Current.Find<MenuContext>() is not null);
        Assert.Empty(visit.Errors);
    }
}
