using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of a powder barrel or powder crate.</summary>
public class ExplosiveBarrelView : SimulationView<ExplosiveObject>
{
    private Fixed radius;

    public required SceneObject ObjectToDestroy { get; init; }
    public required Model[] DestroyedObjects { get; init; }
    public required Fuse Fuse { get; init; }

    /// <summary>The object that takes the debris along when the map moves or unloads.</summary>
    protected virtual SceneObject? Keeper => Object.Parent;

    public static void Stand(SceneObject root, Model model)
    {
        var body = root.AddMesh(model).Object;
        root.Add(new ExplosiveBarrelView { ObjectToDestroy = body, DestroyedObjects = Barrels.Staves, Fuse = Fuse.Lay(root, body, 1.5f) });
        root.Add<ExplosiveBarrelSFXController>();
    }

    protected override void Initialize(ExplosiveObject component) => radius = component.collisionRadius;

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventExplosiveObjectTriggered>(lit => CountDown(lit.cooldown.ToStage(), lit.collisionRadius));
        Listen<EventEnviroMechanicReceivedDamage>(_ => ObjectToDestroy.Jolt());
    }

    protected override void HandleControlledDestruction()
    {
        Fuse.Explode(radius);
        Object.LeaveDebris(DestroyedObjects, Keeper);
    }

    protected void CountDown(float seconds, Fixed reach) => Fuse.Light(seconds, radius = reach);
}
