namespace Cairnfall.Sim;

/// <summary>A sensor that runs outside the graph updates.</summary>
public interface IExternalAiSensor : IAsksPhysics;

/// <summary>Runs the sensors of enemies and bots.</summary>
public sealed class ExternalAiSensorsSystem() : PhysicsAskersSystem(
    new PhysicsAskers<NpcVisionSensorComponent>(),
    new PhysicsAskers<BotVisionSensorComponent>(),
    new PhysicsAskers<ObstacleSensorComponent>(),
    new PhysicsAskers<DangerSensorComponent>(),
    new PhysicsAskers<WallSensorComponent>(),
    new PhysicsAskers<DestructibleSensorComponent>());
