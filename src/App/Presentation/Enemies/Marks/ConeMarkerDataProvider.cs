using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Shows the ground warning of an enemy's melee attack, then the slash.</summary>
public class ConeMarkerDataProvider<T> : SimulationView<T> where T : unmanaged, IComponent, IMeleeNpc
{
    private static readonly Color steel = Color.Hex(0xFFE3CF, 0.8f);

    private ConeMarker coneMarker = null!;
    private Slash? slash;

    protected override void OnWake()
    {
        base.OnWake();
        coneMarker = GroundWarning.Add<ConeMarker>(Object);
    }

    protected override void Initialize(T component) { }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventNpcAttackWarning>(HandleWarning);
        Listen<EventNpcAttackInterrupted>(_ => coneMarker.SetActive(false));
    }

    protected override void HandleControlledDestruction() => coneMarker.SetActive(false);

    private void HandleWarning(EventNpcAttackWarning warning)
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<T>(EntityRef, out var own))
            return;
        var (angle, range) = (own.Value.Cone.angle.ToStage(), own.Value.Cone.range.ToStage());
        coneMarker.Setup(angle, range);
        coneMarker.FillFor(warning.time.ToStage() + GroundWarning.BlowDelay);
        slash ??= Slash.Create(Object, radius: 1, angle, steel);
        slash.Object.LocalScale = new Vector3(range);
        Object.Get<NPCEffectsController>()?.AttackSlash = slash;
    }
}

public sealed class GiantConeMarkerDataProvider : ConeMarkerDataProvider<GiantNpc>;
