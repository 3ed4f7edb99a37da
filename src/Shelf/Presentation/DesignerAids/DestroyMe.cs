using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Destroys its object after `timeToDestruction` seconds of real time, also during a pause.</summary>
public sealed class DestroyMe(float timeToDestruction) : Behaviour
{
    private double startTime;

    protected override void OnWake()
    {
        startTime = Show.Clock.Real;
        if (timeToDestruction == 0)
            Object.Destroy();
    }

    protected override void OnUpdate()
    {
        if (Show.Clock.Real >= startTime + timeToDestruction)
            Object.Destroy();
    }
}
