using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>Creates the root context on the first visit of the loading scene, and the loader's context on every visit.</summary>
public sealed class ContextCreator : Behaviour
{
    public required Template CoreContext { get; init; }
    public required Template GameLoaderContext { get; init; }

    protected override void OnWake()
    {
        if (PerShow<ContextTree>.Current.Find<FirstContext>() is null)
            StartRoutine(CreateAll());
        else
            GameLoaderContext.Copy(Object);
    }

    /// <summary>Waits a frame, so that the root context has started when the boot begins.</summary>
    private IEnumerable<Wait> CreateAll()
    {
        CoreContext.Copy().KeepAcrossScenes();
        yield return Wait.EndOfFrame;
        GameLoaderContext.Copy(Object);
    }
}
