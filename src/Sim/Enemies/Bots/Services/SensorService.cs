/*
 * Puts sensor components on bots and passes their findings to the behaviour tree. OnUpdate adds
 * the sensor if the entity lacks it, with the values that the subclass's Initialize chooses, then
 * hands it to Report, which writes the service's blackboard keys, if it has any. Nothing is
 * scanned here: the sensors work in their own PrePhysicsUpdate and PostPhysicsUpdate, so a report
 * holds what these last left in the component.
 */
namespace Cairnfall.Sim;

/// <summary>
/// The base of services that give a bot a sensor and copy its findings to the blackboard. The sensor is set up once, by the first
/// service that needs it, and stays for the rest of the match.
/// </summary>
public abstract class SensorService<T>(NodeParameter<Fixed> vision) : TreeService<BTContext> where T : unmanaged, IComponent
{
    /// <summary>Seconds from one scan to the next, for sensors that do not scan in every tick.</summary>
    protected static Fixed Cooldown => Fixed.Half;

    public sealed override void OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        // Vision is evaluated only when the sensor is added. A second service for the same T with
        // another vision therefore leaves the range as it is, though its own Report still runs.
        if (tree.Frame.HasNot<T>(tree.Entity))
        {
            var sensor = default(T);
            Initialize(tree, mind, ref sensor, vision.Of(tree));
            tree.Frame.Set(tree.Entity, sensor);
        }
        // In the update that adds the sensor no scan has run yet, so Report sees initial values,
        // such as a dangerFactor of 0.
        Report(tree, mind, tree.Frame.Get<T>(tree.Entity));
    }

    protected abstract void Initialize(in TreeUpdate tree, in BTContext mind, ref T sensor, Fixed range);

    protected virtual void Report(in TreeUpdate tree, in BTContext mind, in T sensor) { }

    /// <summary>
    /// Gives zero when weaponRef leads to no WeaponComponent. The offset is read only at set-up, so
    /// a later change of weapon does not alter it.
    /// </summary>
    protected static FixedVec3 GetWeaponOffset(Frame frame, in BTContext mind) =>
        frame.TryGet<WeaponComponent>(mind.Hero.weaponRef, out var weapon)
            ? frame.Find(weapon.Value.weaponConfig)!.weaponOffset
            : FixedVec3.Zero;
}

public sealed class DangerSensorService(NodeParameter<Fixed> vision, BlackboardKey<Fixed> outDangerFactor)
    : SensorService<DangerSensorComponent>(vision)
{
    protected override void Initialize(in TreeUpdate tree, in BTContext mind, ref DangerSensorComponent sensor, Fixed range) =>
        sensor.Initialize(range, Hero.GetHeroColliderRadius(tree.Frame, tree.Entity));

    /// <summary>
    /// With a vision of 10, a danger 4 units away that would miss gives 1 - 4 / 10 = 0.6.
    /// </summary>
    protected override void Report(in TreeUpdate tree, in BTContext mind, in DangerSensorComponent sensor) =>
        tree.Announce(outDangerFactor, sensor.dangerFactor);
}

public sealed class VisionSensorService(NodeParameter<Fixed> vision, BlackboardKey<int> outEnemiesInVision)
    : SensorService<BotVisionSensorComponent>(vision)
{
    protected override void Initialize(in TreeUpdate tree, in BTContext mind, ref BotVisionSensorComponent sensor, Fixed range) =>
        sensor.Initialize(
            tree.Frame, range, LayerUtils.GetHeroAutoAttackTargetsMask(tree.Frame), GetWeaponOffset(tree.Frame, mind), Cooldown);

    protected override void Report(in TreeUpdate tree, in BTContext mind, in BotVisionSensorComponent sensor) =>
        tree.Announce(outEnemiesInVision, sensor.enemiesInVisionCount);
}

public sealed class ObstacleSensorService(NodeParameter<Fixed> vision, BlackboardKey<bool> outDestructibleFound)
    : SensorService<ObstacleSensorComponent>(vision)
{
    private static readonly int Mask = GameLayers.Table.MaskOf("BlocksAll", "Destructible");

    protected override void Initialize(in TreeUpdate tree, in BTContext mind, ref ObstacleSensorComponent sensor, Fixed range) =>
        sensor.Initialize(tree.Frame, range, Mask, Cooldown);

    /// <summary>
    /// A gate or an unknown obstacle gives false; UnreachableTargetDetectorService reads those from
    /// the component itself.
    /// </summary>
    protected override void Report(in TreeUpdate tree, in BTContext mind, in ObstacleSensorComponent sensor) =>
        tree.Announce(outDestructibleFound, sensor.obstacleInFrontOfCharacter == ObstacleType.Destructible);
}

public sealed class DestructibleSensorService(
    NodeParameter<Fixed> vision, BlackboardKey<int> outHealthCratesInVision, BlackboardKey<int> outDestructiblesInVision,
    BlackboardKey<Fixed> outDistance, BlackboardKey<EntityHandle> outTargetDestructible)
    : SensorService<DestructibleSensorComponent>(vision)
{
    private static readonly int Mask = GameLayers.Table.MaskOf("Destructible");

    protected override void Initialize(in TreeUpdate tree, in BTContext mind, ref DestructibleSensorComponent sensor, Fixed range) =>
        sensor.Initialize(tree.Frame, range, Mask, GetWeaponOffset(tree.Frame, mind), Cooldown);

    protected override void Report(in TreeUpdate tree, in BTContext mind, in DestructibleSensorComponent sensor)
    {
        var best = sensor.mostValuableDestructible;
        tree.Set(outHealthCratesInVision, sensor.healthCratesInVision);
        tree.Set(outDestructiblesInVision, tree.Frame.JexResolveList(sensor.entitiesInVision).Count);
        // The target's position dates from the last scan but mind.Position is current, so the
        // distance changes between scans. It is 0 without a valid target, even if the count above
        // includes barrels.
        tree.Set(outDistance, best.entityRef.IsValid ? FixedVec3.Distance(mind.Position, best.position) : 0);
        tree.Set(outTargetDestructible, best.entityRef);
    }
}

/// <summary>Writes nothing: SafeAreaSensorService reads the sensor.</summary>
public sealed class WallSensorService(NodeParameter<Fixed> vision) : SensorService<WallSensorComponent>(vision)
{
    /// <summary>
    /// Needs no cooldown: the sensor casts 6 of its 60 rays per tick, so a full circle takes 10
    /// ticks. Until a direction is measured, its free share is 0, as if a wall stood right there.
    /// </summary>
    protected override void Initialize(in TreeUpdate tree, in BTContext mind, ref WallSensorComponent sensor, Fixed range) =>
        sensor.Initialize(tree.Frame, range, LayerUtils.GetWallsMask(tree.Frame));
}
