using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>A part of the application that comes and goes as one: its modules, what they bind, and the mediators of its views.</summary>
public abstract class KelContext
{
    private readonly ContextTree tree = PerShow<ContextTree>.Current;
    private readonly List<IContextModule> modules = [];
    private readonly List<KelContextView> views = [];
    private bool isStarted;
    private long lastUpdate;

    protected KelContext()
    {
        MediationBinder = new MediationBinder(InjectionBinder);
        CommandBinder = new CommandBinder(this);
        InjectionBinder.BindValue(MediationBinder);
        InjectionBinder.BindValue(CommandBinder);
        Number = tree.Add(this);
    }

    public InjectionBinder InjectionBinder { get; } = new();
    public MediationBinder MediationBinder { get; }
    public CommandBinder CommandBinder { get; }

    /// <summary>The view that created the context; modules read their settings from it.</summary>
    protected KelContextView View => views[0];

    internal int Number { get; }
    internal bool IsAlive => views.Exists(static view => !view.IsDestroyed);

    /// <summary>True once the modules are ready and mediators may be created.</summary>
    internal bool Serves { get; private set; }

    private protected abstract IContextInitializer Initializer { get; }

    /// <summary>All bindings exist before any command is bound, and all commands before any module initialises.</summary>
    internal void Start()
    {
        if (isStarted)
            return;
        isStarted = true;
        try
        {
            StartModules();
        }
        catch
        {
            tree.FailedStarts++;
            HandleFailedStart();
            throw;
        }
    }

    private void StartModules()
    {
        AddModules();
        foreach (var module in modules)
        {
            InjectionBinder.Fill(module);
            module.BindActors();
        }
        foreach (var module in modules)
            module.BindCommands();
        MapBindings();
        foreach (var module in modules)
            module.Initialize();
        Serves = true;
        tree.PlaceWaiting();
        PostBindings();
        InjectionBinder.Fill(Initializer);
        Initializer.InitializeContext();
    }

    internal void Join(KelContextView view)
    {
        if (views.Count == 0)
            InjectionBinder.BindValue(view.Object);
        views.Add(view);
    }

    internal void Leave(KelContextView view)
    {
        if (views.Count == 1)
            Remove();
        views.Remove(view);
    }

    /// <summary>Runs once a frame, however many views the context has.</summary>
    internal void Update()
    {
        if (lastUpdate == Show.Clock.FrameCount)
            return;
        lastUpdate = Show.Clock.FrameCount;
        MediationBinder.Update();
    }

    protected void Add(IContextModule module) => modules.Add(module);
    protected void Add<TModule>() where TModule : IContextModule, new() => Add(new TModule());

    protected virtual void AddModules() { }
    protected virtual void MapBindings() { }
    protected virtual void PostBindings() { }

    /// <summary>Called when a module threw. The exception is logged afterwards.</summary>
    protected virtual void HandleFailedStart() { }

    /// <summary>The injection binder stays usable, since objects created here may still have work to finish.</summary>
    protected virtual void Remove()
    {
        tree.Remove(this);
        CommandBinder.End();
        tree.PlaceWaiting(MediationBinder.End());
        InjectionBinder.End();
    }
}

/// <summary>The initializer is the last thing that runs when the context starts.</summary>
public abstract class KelContext<TInit> : KelContext where TInit : IContextInitializer, new()
{
    private readonly TInit contextInitializer = new();

    private protected override IContextInitializer Initializer => contextInitializer;
}

public interface IContextInitializer
{
    void InitializeContext();
}

/// <summary>For a context whose modules do all the work.</summary>
public class EmptyContextInitializer : IContextInitializer
{
    public void InitializeContext() { }
}
