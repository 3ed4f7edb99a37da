using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

public sealed class MediatorTests : Stand
{
    [Fact]
    public void A_view_has_its_mediator_when_it_is_made_with_all_views_below_it_asleep_or_not()
    {
        var camp = Camp(module => module.Mediators.Bind<Door, Guard>());
        var door = new Template("door", made =>
        {
            made.Add<Door>();
            var hatch = new SceneObject("hatch", made) { Active = false };
            hatch.Add<Door>();
            new SceneObject("secret", made).Add<SecretDoor>();
        }).Copy(camp.Object);
        Assert.Equal(["guards door", "guards hatch"], story);
        show.Frame(0.1);
        door.Children[0].Active = true;
        show.Frame(0.1);
        Assert.Equal(["sees door", "sees door", "sees hatch"], story[2..]);
        story.Clear();
        door.Destroy();
        show.Frame(0.1);
        Assert.Equal(["leaves door", "leaves hatch"], story);
    }

    [Fact]
    public void One_view_has_one_mediator_from_the_nearest_context_and_the_next_takes_over()
    {
        var camp = Camp(module => module.Mediators.Bind<Door, Guard>());
        new SceneObject("gate").Add<Door>();
        new SceneObject("tent", camp.Object).Add<Door>();
        var village = Village(module => module.Mediators.Bind<Door, Watchman>());
        new SceneObject("arch").Add<Door>();
        new SceneObject("flap", camp.Object).Add<Door>();
        Assert.Equal(["guards gate", "guards tent", "watches arch", "guards flap"], story.Where(line => !line.StartsWith("sees")));
        story.Clear();
        village.Object.Destroy();
        show.Frame(0.1);
        Assert.Equal(["guards arch"], story.Where(line => line.StartsWith("guards")));
    }

    [Fact]
    public void A_view_waits_for_its_context_until_all_modules_have_begun()
    {
        new SceneObject("gate").Add<Door>();
        Camp(module => module.Mediators.Bind<Door, Guard>(), begin: _ => story.Add("begun"));
        Assert.Equal(["begun", "guards gate"], story.Take(2));
    }

    private class Door : KelView;
    private sealed class SecretDoor : Door;

    private sealed class Guard : KelMediator<Door>
    {
        [Inject] private readonly List<string> story = null!;

        public override void OnRegister() => story.Add($"guards {view.Object.Name}");
        public override void OnUpdate() => story.Add($"sees {view.Object.Name}");
        public override void OnRemove() => story.Add($"leaves {view.Object.Name}");
    }

    private sealed class Watchman : KelMediator<Door>
    {
        [Inject] private readonly List<string> story = null!;
        public override void OnRegister() => story.Add($"watches {view.Object.Name}");
    }
}
