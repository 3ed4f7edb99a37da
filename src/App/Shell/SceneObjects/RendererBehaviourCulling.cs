using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Disables behaviours while their object's bounding sphere is not visible.</summary>
public sealed class RendererBehaviourCulling : Behaviour
{
    private readonly List<Behaviour> behavioursToCull = [];
    private CullingSphere? sphere;

    public Vector3 Offset { get; init; }
    public float Radius { get; init; } = 1;

    /// <summary>The behaviour takes the current culling state at once.</summary>
    public void RegisterBehaviour(Behaviour behaviour)
    {
        behavioursToCull.Add(behaviour);
        RefreshBehaviour(behaviour);
    }

    public void UnregisterBehaviour(Behaviour behaviour) => behavioursToCull.Remove(behaviour);
    public void RefreshBehaviour(Behaviour behaviour) => behaviour.Enabled = sphere?.IsVisible ?? false;

    protected override void OnStart()
    {
        if (CameraView.Main is not { } camera)
            return;
        sphere = new CullingSphere(camera, Object.Position + Offset, Radius);
        sphere.Changed += _ => behavioursToCull.ForEach(RefreshBehaviour);
        behavioursToCull.ForEach(RefreshBehaviour);
    }

    protected override void OnUpdate() => sphere?.Centre = Object.Position + Offset;

    protected override void OnDestroyed() => sphere?.Dispose();
}
