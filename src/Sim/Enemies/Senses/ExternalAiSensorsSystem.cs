namespace Cairnfall.Sim;

/// A sensor that runs outside the graph updates.
public interface IExternalAiSensor : IAsksPhysics;

/// Runs the sensors of enemies and bots.
public sealed class ExternalAiSensorsSystem() : PhysicsAskersSystem(
    new PhysicsAskers<NpcVisionSensorComponent>(),
    new PhysicsAskers<BotVisionSensorComponent>(),
    new PhysicsAskers<ObstacleSensorComponent>(),
    new PhysicsAskers<DangerSensorComponent>(),
    new PhysicsAskers<WallSensorComponent>(),
    new PhysicsAskers<DestructibleSensorComponent>());
