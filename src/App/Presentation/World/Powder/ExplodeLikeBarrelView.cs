using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Gives a plain crate a fuse and a blast for the world perk CratesLikeBarrels. Its own view shows the broken planks.</summary>
public sealed class ExplodeLikeBarrelView : SimulationView<DestructibleObject>
{
    private Fuse? fuse;
    private Fixed markerRadius;

    public required SceneObject Crate { get; init; }

    protected override void Initialize(DestructibleObject component)
    {
        if (KelSimulation.WorldPerk != WorldPerkId.CratesLikeBarrels || !KelSimulation.Frame!.Has<ExplosiveObject>(EntityRef))
            return;
        Crate.AddMesh(Barrels.Charge);
        fuse = Fuse.Lay(Object, Crate, wick: 1.66f);
    }

    protected override void SubscribeSimulationListeners()
    {
        if (fuse is null)
            return;
        Listen<EventExplosiveObjectTriggered>(lit => fuse.Light(lit.cooldown.ToStage(), markerRadius = lit.collisionRadius));
        Listen<EventEnviroMechanicReceivedDamage>(_ => Crate.Jolt());
    }

    protected override void HandleControlledDestruction()
    {
        if (markerRadius > 0)
            fuse?.Explode(markerRadius);
    }
}
