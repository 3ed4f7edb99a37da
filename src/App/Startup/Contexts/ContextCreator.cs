using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// Makes the root context on the first visit of the loading scene, and on every visit the one that boots.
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

    /// The root has started when the boot begins.
    private IEnumerable<Wait> CreateAll()
    {
        CoreContext.Copy().KeepAcrossScenes();
        yield return Wait.EndOfFrame;
        GameLoaderContext.Copy(Object);
    }
}
