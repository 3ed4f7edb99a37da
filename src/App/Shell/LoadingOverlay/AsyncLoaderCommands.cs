using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// For three seconds at most, unless somebody else holds it, too.
public sealed class ShowAsyncLoaderSignal : KelSignal<AsyncLoaderSource>;

/// For so many seconds at most.
public sealed class ShowAsyncLoaderForSecSignal : KelSignal<AsyncLoaderSource, int>;

public sealed class HideAsyncLoaderSignal : KelSignal<AsyncLoaderSource>;

/// The overlay never stays for ever: whoever forgets to hide it is helped out after a while.
public abstract class HoldAsyncLoaderCommand : KelCommand
{
    [Inject] private readonly AsyncLoaderSource source = AsyncLoaderSource.None;
    [Inject] private readonly AsyncLoaderModel asyncLoaderModel = null!;
    [Inject] private readonly WindowModel windowModel = null!;
    [Inject] private readonly WindowFactory windowFactory = null!;
    [Inject] private readonly HideAsyncLoaderSignal hideAsyncLoaderSignal = null!;

    protected abstract float MaxTime { get; }

    public override void Execute()
    {
        if (windowModel.TryGetWindow<AsyncLoaderWindow>(out var window))
            window!.Cover(source);
        else
            windowFactory.CreateWindow<AsyncLoaderWindow>(window => window.Cover(source)).Show();
        asyncLoaderModel.AddLoadingLock(source, Show.Tweens.After(MaxTime, () => hideAsyncLoaderSignal.Dispatch(source)));
    }
}

public sealed class ShowAsyncLoaderCommand : HoldAsyncLoaderCommand
{
    protected override float MaxTime => 3;
}

public sealed class ShowAsyncLoaderForSecCommand : HoldAsyncLoaderCommand
{
    [Inject] private readonly int customMaxTime = 0;

    protected override float MaxTime => customMaxTime;
}

public sealed class HideAsyncLoaderCommand : KelCommand
{
    [Inject] private readonly AsyncLoaderSource source = AsyncLoaderSource.None;
    [Inject] private readonly AsyncLoaderModel asyncLoaderModel = null!;
    [Inject] private readonly WindowModel windowModel = null!;

    public override void Execute()
    {
        asyncLoaderModel.RemoveLoadingLock(source);
        if (!asyncLoaderModel.IsLoadingLocked)
            windowModel.Hide<AsyncLoaderWindow>();
    }
}

public sealed class AsyncLoaderModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<ShowAsyncLoaderSignal>().Shared();
        injectionBinder.Bind<HideAsyncLoaderSignal>().Shared();
        injectionBinder.Bind<ShowAsyncLoaderForSecSignal>().Shared();
        injectionBinder.Bind<AsyncLoaderModel>().Shared();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<ShowAsyncLoaderSignal, ShowAsyncLoaderCommand>();
        BindSignalToCommand<HideAsyncLoaderSignal, HideAsyncLoaderCommand>();
        BindSignalToCommand<ShowAsyncLoaderForSecSignal, ShowAsyncLoaderForSecCommand>();
    }
}
