namespace Cairnfall.App.Startup;

/// Nothing to switch off: only matches have physics, and they step it themselves. The step keeps its number,
/// which reports of failed boots name.
public sealed class DisablePhysics : ILoadingGameStep
{
    public bool IsDone => true;
    public void Run(CrossStepsData data) { }
}
