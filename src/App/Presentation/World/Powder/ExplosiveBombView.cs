using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of a bomb, whose fuse burns from the start.</summary>
public sealed class ExplosiveBombView : ExplosiveBarrelView
{
    /// <summary>A bomb belongs to no module; its debris goes to the one that it lies in.</summary>
    protected override SceneObject? Keeper => Show.Scenes.FindAll<MapModule>().Select(module => module.Object)
        .Where(module => module.Position.Z <= Object.Position.Z).MaxBy(module => module.Position.Z);

    public static void Stand(SceneObject root)
    {
        var body = root.AddMesh(Barrels.Bomb).Object;
        root.Add(new ExplosiveBombView { ObjectToDestroy = body, DestroyedObjects = Barrels.Shells, Fuse = Fuse.Lay(root, body, 1.42f) });
        root.Add<ExplosiveBombSFXController>();
    }

    protected override void Initialize(ExplosiveObject component)
    {
        var left = component.cooldownTimer.IsStarted() ? component.cooldownTimer.GetLeftTime(KelSimulation.Frame!) : component.cooldown;
        CountDown(left.ToStage(), component.collisionRadius);
    }
}
