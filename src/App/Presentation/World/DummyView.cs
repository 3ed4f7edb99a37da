using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The view of a training dummy: it shakes and shows the damage when hit.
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
        root.Add(new DummySFXController("Dummy", ThingSounds.Rustle));
    }

    protected override void Initialize(DummyObject component) => handles = Object.Get<CharacterHandles>()!;

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventEnviroMechanicReceivedDamage>(_ => Shake());
        Listen<EventObjectDealDamage>(ShowNumber);
    }

    private void Shake()
    {
        var body = handles.MainHolder!;
        body.Jolt();
        body.Get<BodyFlash>()!.Flash();
    }

    private void ShowNumber(EventObjectDealDamage hit)
    {
        if (hit.damageAmount <= 0)
            return;
        var number = HitpointsView.Create(Object.Position).SetDamage(hit.damageAmount.ToStage(), hit.details.isCritical, isHero: false)
            .SetStartY(handles.Overhead!.Position.Y);
        if (hit.details.damageType.IsElemental())
            number.SetElementColor(hit.details.damageType);
    }
}
