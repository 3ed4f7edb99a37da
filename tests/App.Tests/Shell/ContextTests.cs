using Cairnfall.App.Shell;

namespace Cairnfall.App.Tests.Shell;

public sealed class ContextTests : Stand
{
    [Fact]
    public void Two_that_need_each_other_both_get_their_other_half_also_in_a_private_field_of_a_generic_base()
    {
        var camp = Camp(module =>
        {
            module.Binder.Bind<Cook>();
            module.Binder.Bind<Smith>();
        });
        var cook = BinderOf(camp).Get<Cook>();
        Assert.Same(cook, cook.Friend.Friend);
        Assert.Null(cook.Guest);
    }

    [Fact]
    public void Constructors_that_need_each_other_are_refused_and_the_circle_is_named()
    {
        var binder = BinderOf(Camp(module =>
        {
            module.Binder.Bind<Hen>();
            module.Binder.Bind<Egg>();
        }));
        var error = Assert.Throws<InvalidOperationException>(() => binder.Get<Hen>());
        Assert.EndsWith("Hen > Egg > Hen.", error.Message);
        Assert.Throws<InvalidOperationException>(() => binder.Get<Egg>());
    }

    [Fact]
    public void What_is_missing_is_named_with_class_field_and_type_and_can_be_mended()
    {
        var binder = BinderOf(Camp(module => module.Binder.Bind<Cook>()));
        var error = Assert.Throws<InvalidOperationException>(() => binder.Get<Cook>());
        Assert.Matches("Cook.friend needs a .*Smith", error.Message);

        binder.Bind<Smith>();
        Assert.NotNull(binder.Get<Cook>().Friend);
    }

    [Fact]
    public void Shared_things_are_seen_while_their_context_lives_and_its_own_binder_answers_for_ever()
    {
        var camp = Camp();
        var village = Village(module =>
        {
            module.Binder.Bind<Well>().Shared();
            module.Binder.Bind<Bell>().Shared();
        });
        var (well, bell) = (BinderOf(camp).Get<Well>(), BinderOf(camp).Get<Bell>());
        var old = BinderOf(village);
        Assert.Same(well, old.Get<Well>());

        village.Object.Destroy();
        Assert.Null(BinderOf(camp).Find<Well>());
        show.Frame(0.1);
        Assert.True(well.IsDry);
        Assert.Same(well, old.Get<Well>());

        // A shared signal is the same object when its context comes back, so its listeners still hear it.
        village = Village(module => module.Binder.Bind<Bell>().Shared());
        Assert.Same(bell, BinderOf(village).Get<Bell>());
    }

    [Fact]
    public void Views_of_one_kind_share_a_context_that_starts_once_and_ends_with_the_last()
    {
        var first = Camp(begin: _ => story.Add("started"));
        var second = Camp(begin: _ => story.Add("wrong"));
        Assert.Same(first.Context, second.Context);

        first.Object.Destroy();
        show.Frame(0.1);
        var third = Camp(begin: _ => story.Add("wrong"));
        second.Object.Destroy();
        third.Object.Destroy();
        show.Frame(0.1);
        Camp(begin: _ => story.Add("afresh"));
        Assert.Equal(["started", "afresh"], story);
    }

    private abstract class Worker<T>
    {
        [Inject] private readonly T friend = default!;
        public T Friend => friend;
    }

    private sealed class Cook : Worker<Smith>
    {
        [Inject] private readonly Well? guest = null;
        public Well? Guest => guest;
    }

    private sealed class Smith : Worker<Cook>;

    private sealed class Well : IDisposable
    {
        public bool IsDry { get; private set; }
        public void Dispose() => IsDry = true;
    }

    private sealed class Bell : KelSignal;

    private sealed record Hen(Egg Egg);

    private sealed record Egg(Hen Hen);
}
