using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

public sealed class SignalTests : Stand
{
    [Fact]
    public void Who_hears_a_signal_is_settled_when_it_begins()
    {
        var bell = new Bell();
        bell.AddListener(First);
        bell.AddListener(Second);
        bell.AddListener(Third);
        bell.AddListener(Third);
        bell.Dispatch(1);
        Assert.Equal(["first 1", "third 1"], story);
        story.Clear();
        bell.Dispatch(2);
        Assert.Equal(["third 2", "late 2", "third 3", "late 3"], story);

        void First(int hour)
        {
            story.Add($"first {hour}");
            bell.RemoveListener(First);
            bell.RemoveListener(Second);
            bell.AddListener(Late);
        }

        void Second(int hour) => story.Add("wrong");
        void Third(int hour) => story.Add($"third {hour}");

        void Late(int hour)
        {
            story.Add($"late {hour}");
            if (hour == 2)
                bell.Dispatch(3);
        }
    }

    [Fact]
    public void Commands_come_before_listeners_and_contexts_in_order_of_creation()
    {
        var camp = Camp(module => module.Binder.Bind<Bell>().Shared(), module => module.Commands.Bind<Bell, Greet>());
        Village(connect: module =>
        {
            module.Commands.Bind<Bell, Stumble>();
            module.Commands.Bind<Bell, Greet>();
        });
        var bell = BinderOf(camp).Get<Bell>();
        bell.AddListener(_ => story.Add("listener"));
        BinderOf(camp).Get<CommandBinder>().Bind<Bell, Shout>();
        bell.Dispatch(7);

        Assert.Equal(["Camp 7", "SHOUT", "Village 7", "listener"], story);
        Assert.Contains("Stumble", Assert.Single(errors));
    }

    [Fact]
    public void In_a_sequence_each_waits_for_the_one_before_also_for_those_of_other_modules()
    {
        var camp = Camp(connect: module =>
        {
            module.Commands.Bind<Bell, Greet>();
            module.Commands.Bind<Bell, Walk>().InSequence();
            module.Commands.Bind<Bell, Shout>();
        });
        BinderOf(camp).Get<Bell>().Dispatch(1);
        Assert.Equal(["Camp 1", "walks"], story);
        Frames(12);
        Assert.Equal(["Camp 1", "walks", "arrives", "SHOUT"], story);
    }

    [Fact]
    public void A_context_that_ends_inside_a_signal_does_nothing_more_but_what_runs_may_finish()
    {
        var camp = Camp(module => module.Binder.Bind<Bell>().Shared(), module =>
        {
            module.Commands.Bind<Bell, Walk>().InSequence();
            module.Commands.Bind<Bell, Shout>();
        });
        var village = Village(connect: module =>
        {
            module.Commands.Bind<Bell, EndContext>();
            module.Commands.Bind<Bell, Shout>();
        });
        var bell = BinderOf(camp).Get<Bell>();
        bell.Dispatch(1);
        camp.Object.Destroy();
        Frames(12);
        bell.Dispatch(2);
        Assert.True(village.IsDestroyed);
        Assert.Equal(["walks", "arrives"], story);
    }

    private sealed class Bell : KelSignal<int>;

    private sealed class Greet : KelCommand
    {
        [Inject] private readonly int hour = 0;
        [Inject] private readonly SceneObject context = null!;
        [Inject] private readonly List<string> story = null!;

        public override void Execute() => story.Add($"{context.Name.Replace("View", "")} {hour}");
    }

    private sealed class Shout : KelCommand
    {
        [Inject] private readonly List<string> story = null!;
        public override void Execute() => story.Add("SHOUT");
    }

    private sealed class Stumble : KelCommand
    {
        public override void Execute() => throw new InvalidOperationException("A stone.");
    }

    private sealed class EndContext : KelCommand
    {
        [Inject] private readonly SceneObject context = null!;
        public override void Execute() => context.Destroy();
    }

    private sealed class Walk : KelCommand
    {
        [Inject] private readonly List<string> story = null!;

        public override void Execute()
        {
            Retain();
            story.Add("walks");
            Show.Tweens.After(1, () =>
            {
                story.Add("arrives");
                Release();
                Release();
            });
        }
    }
}
