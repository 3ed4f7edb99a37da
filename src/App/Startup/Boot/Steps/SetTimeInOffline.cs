using Cairnfall.App.Save;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>Sets the server clock from the device's clock, which holds until the server answers.</summary>
public sealed class SetTimeInOffline : TimeoutableStep, ILoadingGameStep
{
    public override float MaxDuration => 5;
    public bool IsDone { get; private set; }

    public override void Run(CrossStepsData data)
    {
        base.Run(data);
        ServerTime.UpdateTime(Show.Device.Now);
        IsDone = true;
    }
}
