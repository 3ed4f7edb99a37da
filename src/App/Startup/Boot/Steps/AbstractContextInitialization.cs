using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>Creates a context that outlives the scenes, unless it exists already, and gives it a few frames to start.</summary>
public abstract class AbstractContextInitialization : ILoadingGameStep
{
    private SceneObject? created;
    private bool contextCreated;
    private int framesToWait = 2;

    [Inject] protected readonly GameLoaderConfig gameLoaderConfig = null!;

    public bool IsDone => contextCreated && framesToWait < 0;
    public bool IsFailed { get; private set; }

    protected abstract Template Context { get; }

    public abstract void Run(CrossStepsData data);

    public void Update()
    {
        if (contextCreated)
            framesToWait--;
    }

    /// <summary>Destroys a half-started context, so that the next boot makes a new one.</summary>
    public void Terminate() => created?.Destroy();

    protected void CreateUnlessThere<TView>() where TView : KelContextView
    {
        if (Show.Scenes.Find<TView>() is null)
            Create();
        else
            Skip();
    }

    protected void Skip()
    {
        contextCreated = true;
        framesToWait = -1;
        AppLog.Log("Skipping context creation...", LogTag.GameLoader);
    }

    private void Create()
    {
        try
        {
            created = Context.Copy();
            created.KeepAcrossScenes();
            contextCreated = true;
        }
        catch (Exception exception)
        {
            AppLog.LogError($"Context Initialization exception:{exception}");
            IsFailed = true;
        }
    }
}
