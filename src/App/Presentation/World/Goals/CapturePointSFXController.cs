using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Plays the fanfare of a finished capture.</summary>
public sealed class CapturePointSFXController : SFXController<EnviroMechanic>
{
    public static readonly SoundKey OnCaptured = new();

    public CapturePointSFXController()
    {
        InstanceName = "CapturePoint";
        SfxDatas = [new(OnCaptured, ThingSounds.Captured) { LockOptions = new(2) }];
    }

    protected override void SubscribeSimulationListeners() => SimRunner.Events.Subscribe<EventCapturing>(this, capturing =>
    {
        if (capturing.fillValue >= 1 && capturing.IsAbout(EntityRef))
            PlaySFX(OnCaptured);
    });

    protected override void UnsubscribeSimulationListeners() => SimRunner.Events.Unsubscribe(this);
}

internal static class Capturing
{
    /// <summary>The event names a room, not an entity: it is about every point in that room.</summary>
    public static bool IsAbout(this EventCapturing capturing, EntityHandle pointRef) => KelSimulation.Frame is { } frame
        && frame.TryGet<CapturePoint>(pointRef, out var point) && point.Value.lockedAreaId == capturing.currentArea;
}
