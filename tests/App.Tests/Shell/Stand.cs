using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

/// <summary>Fixture: a show without a window, ad hoc contexts, and a log of what happened in them.</summary>
public abstract class Stand : IDisposable
{
    private protected readonly Show show = new();
    private protected readonly List<string> story = [];
    private protected readonly List<string> errors = [];

    protected Stand()
    {
        Show.Log.Noticed += notice =>
        {
            if (notice.Kind is NoticeKind.Error or NoticeKind.Exception)
                errors.Add(notice.Text);
        };
    }

    public void Dispose() => show.Dispose();

    /// <summary>Bind, connect and begin are the three passes of a module.</summary>
    private protected CampView Camp(Action<Sketch>? bind = null, Action<Sketch>? connect = null, Action<Sketch>? begin = null)
        => Open(new CampView { Module = Note(bind, connect, begin) });

    private protected VillageView Village(Action<Sketch>? bind = null, Action<Sketch>? connect = null, Action<Sketch>? begin = null)
        => Open(new VillageView { Module = Note(bind, connect, begin) });

    private protected void Frames(int count, double seconds = 0.1)
    {
        for (var i = 0; i < count; i++)
            show.Frame(seconds);
    }

    private protected static InjectionBinder BinderOf(KelContextView view) => view.Context!.InjectionBinder;

    private protected T Open<T>(T view) where T : KelContextView
    {
        new SceneObject(typeof(T).Name).Add(view);
        show.Frame(0.1);
        return view;
    }

    /// <summary>Binds the story, so that every injected object can write to it.</summary>
    private Sketch Note(Action<Sketch>? bind, Action<Sketch>? connect, Action<Sketch>? begin)
        => new(module => module.Binder.BindValue(story), bind, connect, begin);
}

internal sealed class Camp : KelContext<EmptyContextInitializer>
{
    protected override void AddModules() => Add(((CampView)View).Module);
}

internal sealed class CampView : KelContextView<Camp>
{
    public required IContextModule Module { get; init; }
}

/// <summary>A second context beside the camp.</summary>
internal sealed class Village : KelContext<EmptyContextInitializer>
{
    protected override void AddModules() => Add(((VillageView)View).Module);
}

internal sealed class VillageView : KelContextView<Village>
{
    public required IContextModule Module { get; init; }
}

/// <summary>A module defined by lambdas.</summary>
internal sealed class Sketch(Action<Sketch> before, Action<Sketch>? bind, Action<Sketch>? connect, Action<Sketch>? begin) : ContextModule
{
    public InjectionBinder Binder => injectionBinder;
    public CommandBinder Commands => commandBinder;
    public MediationBinder Mediators => mediationBinder;

    public override void BindActors()
    {
        before(this);
        bind?.Invoke(this);
    }

    public override void BindCommands() => connect?.Invoke(this);
    public override void Initialize() => begin?.Invoke(this);
}
