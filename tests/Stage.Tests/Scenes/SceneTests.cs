namespace Cairnfall.Stage.Tests.Scenes;

public class SceneTests
{
    private readonly List<string> story = [];

    [Fact]
    public void A_scene_loaded_alone_wakes_after_the_old_one_is_gone_and_starts_after_its_completion()
    {
        using var show = new Show();
        Put("old");
        Put("guest").KeepAcrossScenes();
        Show.Scenes.Register("Match", () =>
        {
            Put("a");
            Put("b");
            story.Add("built");
        });
        Show.Scenes.ActiveChanged += (old, now) => story.Add($"'{old}' to '{now}'");
        show.Frame(0.1);
        story.Clear();

        Show.Scenes.Load("Match", done: () => story.Add("completed"));
        Assert.Empty(story);
        show.Frame(0.1);

        Assert.Equal(
            ["old off", "old destroyed", "'' to 'Match'", "built", "a wakes", "a on", "b wakes", "b on", "completed",
                "a starts", "b starts", "guest updates", "a updates", "b updates"],
            story.Where(line => !line.EndsWith("late")));
        Assert.Equal("Match", Show.Scenes.Active.Name);
        Action unknown = () => Show.Scenes.Load("Nowhere");
        Assert.Throws<ArgumentException>(unknown);
    }

    [Fact]
    public void Who_waits_for_a_scene_goes_on_before_its_objects_start()
    {
        using var show = new Show();
        Show.Scenes.Register("Menu", () => Put("menu"));
        Show.Scenes.Register("Match", () => Put("match"));
        Visit().Forget();
        for (var i = 0; i < 4; i++)
            show.Frame(0.1);

        Assert.Equal(["menu starts", "two scenes", "match starts", "menu destroyed", "alone"], story.Where(IsNews));
        Assert.Equal("Match", Show.Scenes.Active.Name);

        async Task Visit()
        {
            await Show.Scenes.Load("Menu");
            await Show.Scenes.Load("Match", SceneLoadMode.Additive);
            story.Add(Show.Scenes.Loaded.Count == 2 ? "two scenes" : "wrong");
            Show.Scenes.Activate("Match");
            await Show.Scenes.Unload("Menu");
            story.Add(Show.Scenes.IsLoaded("Menu") ? "wrong" : "alone");
        }

        static bool IsNews(string line) => line.EndsWith("starts") || line.EndsWith("destroyed") || line is "two scenes" or "alone";
    }

    [Fact]
    public void A_module_comes_in_a_later_frame_or_ends_with_its_error()
    {
        using var show = new Show();
        Show.Scenes.RegisterModules(reference => reference == "bridge" ? Put("bridge") : throw new FileNotFoundException(reference));
        Show.Scenes.Register("Match", () => { });
        ModuleScene good = null!, bad = null!;
        Show.Scenes.Load("Match", done: () => (good, bad) = (Show.Scenes.LoadModule("bridge"), Show.Scenes.LoadModule("abyss")));
        show.Frame(0.1);
        good.Completed += module => story.Add($"{module.Name} {module.Status}");
        good.Gone += module => story.Add($"{module.Name} gone");
        Assert.Equal(ModuleStatus.Loading, good.Status);
        show.Frame(0.1);
        show.Frame(0.1);

        Assert.Equal("bridge", good.Root?.Name);
        Assert.Equal((ModuleStatus.Failed, "abyss"), (bad.Status, bad.Error?.Message));
        Assert.Equal(["Match", "bridge"], Show.Scenes.Loaded.Select(scene => scene.Name));

        good.Release();
        show.Frame(0.1);
        Assert.Single(Show.Scenes.Loaded);
        Assert.Equal(["bridge Loaded", "bridge destroyed", "bridge gone"], story.Where(line => line[^3..] is "ded" or "yed" or "one"));
    }

    [Fact]
    public void A_copied_template_is_awake_when_the_call_returns_and_its_parts_find_each_other()
    {
        using var show = new Show();
        var template = new Template("chest", root =>
        {
            root.LocalPosition = new(5, 0, 0);
            root.Add<Lock>();
            new SceneObject("hidden", root) { Active = false }.Add(new Diary(story, "hidden"));
            new SceneObject("key", root).Add<Key>();
        }) { Layer = "Loot" };
        var shelf = new SceneObject("shelf") { LocalPosition = new(0, 2, 0) };

        var below = template.Copy(shelf);
        var placed = template.Copy(shelf, keepWorldPlace: true);

        Assert.Same(below.GetFirstBelow<Key>(), below.Get<Lock>()!.Key);
        Assert.Equal((new(5, 2, 0), new(5, 0, 0), "Loot"), (below.Position, placed.Position, placed.Layer));
        Assert.Empty(story);
        Assert.Throws<FormatException>(() => new Template("broken", _ => throw new FormatException()).Copy(shelf));
        show.Frame(0.1);
        Assert.Equal([below, placed], shelf.Children);
    }

    [Fact]
    public void Searches_go_in_order_of_creation_and_the_destroyed_are_absent_at_once()
    {
        using var show = new Show();
        var first = Put("first");
        var hidden = Put("hidden");
        hidden.Active = false;
        var last = new SceneObject("last", first).Add(new Diary(story, "last")).Object;
        last.SetParent(null);
        last.SiblingIndex = 0;

        Assert.Equal([first, last], Show.Scenes.FindAll<Diary>().Select(found => found.Object));
        Assert.Equal([first, hidden, last], Show.Scenes.FindAll<Behaviour>(inactive: true).Select(found => found.Object));

        first.Destroy();
        Assert.Same(last, Show.Scenes.Find<Diary>()!.Object);
        show.Frame(0.1);
        Assert.Equal([last, hidden], last.Scene.Roots);
    }

    [Fact]
    public void A_switch_thrown_in_a_handler_holds()
    {
        using var show = new Show();
        var door = new SceneObject("door");
        door.Add<Shy>();
        door.Add(new Diary(story, "door"));
        Assert.False(door.ActiveInHierarchy);
        Assert.Empty(story);

        door.Active = true;
        show.Frame(0.1);
        Assert.Equal(["door wakes", "door on", "door starts", "door updates", "door updates late"], story);
    }

    private SceneObject Put(string name) => new SceneObject(name).Add(new Diary(story, name)).Object;

    private sealed class Key : Behaviour;

    private sealed class Lock : Behaviour
    {
        public Key? Key { get; private set; }
        protected override void OnWake() => Key = Object.GetFirstBelow<Key>();
    }

    /// <summary>Deactivates its object when it wakes.</summary>
    private sealed class Shy : Behaviour
    {
        protected override void OnWake() => Object.Active = false;
    }
}
