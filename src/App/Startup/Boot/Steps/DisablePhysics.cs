namespace Cairnfall.App.Startup;

/// <summary>
/// Does nothing: only matches have physics, and they step it themselves. The step stays so that the step numbers in boot failure
/// reports do not change.
/// </summary>
public sealed class DisablePhysics : ILoadingGameStep
{
    public bool IsDone => true;
    public void Run(CrossStepsData data) { }
}
