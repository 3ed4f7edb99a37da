using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of a training dummy: it shakes when hit.</summary>
public sealed class DummyView : SimulationView<DummyObject>
{
    private CharacterHandles handles = null!;

    public static void Stand(SceneObject root)
    {
        var holder = new SceneObject("Body", root);
        holder.Add(new MeshRenderer(Dummy.Model));
        holder.Add<BodyFlash>();
        new SceneObject("Root", root);
        new SceneObject("Overhead", root) { LocalPosition = new Vector3(0, 2, 0) };
        root.Add(new CharacterHandles { MainHolder = holder });
        root.Add<DummyView>();
        root.Add<DummyHitPointsView>();
        root.Add(new DummySFXController("Dummy", ThingSounds.Rustle));
    }

    protected override void Initialize(DummyObject component) => handles = Object.Get<CharacterHandles>()!;

    protected override void SubscribeSimulationListeners() => Listen<EventEnviroMechanicReceivedDamage>(_ => Shake());

    private void Shake()
    {
        var body = handles.MainHolder!;
        body.Jolt();
        body.Get<BodyFlash>()!.Flash();
    }
}

/// <summary>Shows the damage of each hit over a dummy.</summary>
public sealed class DummyHitPointsView : SimulationView<DummyObject>
{
    private SceneObject handle = null!;

    protected override void Initialize(DummyObject component) => handle = Object.Get<CharacterHandles>()!.Overhead!;

    protected override void SubscribeSimulationListeners() => Listen<EventObjectDealDamage>(ShowNumber);

    private void ShowNumber(EventObjectDealDamage hit)
    {
        if (hit.damageAmount <= 0)
            return;
        var number = HitpointsView.Create(Object.Position).SetDamage(hit.damageAmount.ToStage(), hit.details.isCritical, isHero: false)
            .SetStartY(handle.Position.Y);
        if (hit.details.damageType.IsElemental())
            number.SetElementColor(hit.details.damageType);
    }
}
