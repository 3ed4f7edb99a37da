using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Makes the realtime database connect anew. The boot does not wait for that.</summary>
public sealed class ResetConnectionWithRealtimeDatabase : ILoadingGameStep, IAsyncLoadingStep
{
    /// <summary>Unscaled seconds without a connection.</summary>
    private const float Interruption = 0.25f;

    private Tween? goingOnline;

    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        IsDone = true;
        if (CloudRefs.Database is not { } database)
            return;
        database.GoOffline();
        goingOnline = Show.Tweens.After(Interruption, database.GoOnline, unscaled: true);
    }

    /// <summary>The database stays offline until the next boot has run this step.</summary>
    public void Terminate() => goingOnline?.Kill();
}
