namespace Cairnfall.Sim;

/// A sensor that runs outside the graph updates: it files queries before physics and reads them afterwards.
public interface IExternalAiSensor
{
    void PrePhysicsUpdate(Frame frame, EntityHandle entityRef);
    void PostPhysicsUpdate(Frame frame, EntityHandle entityRef);
}

/// Runs the sensors of enemies and bots.
public sealed class ExternalAiSensorsSystem : TickSystem,
    IPrePhysicsUpdate, IComponentRemoved<NpcVisionSensorComponent>, IComponentRemoved<BotVisionSensorComponent>,
    IComponentRemoved<DestructibleSensorComponent>
{
    public void PrePhysicsUpdate(Frame frame)
    {
        Ask<NpcVisionSensorComponent>(frame);
        Ask<BotVisionSensorComponent>(frame);
        Ask<ObstacleSensorComponent>(frame);
        Ask<DangerSensorComponent>(frame);
        Ask<WallSensorComponent>(frame);
        Ask<DestructibleSensorComponent>(frame);
    }

    public override void Update(Frame frame)
    {
        Answer<NpcVisionSensorComponent>(frame);
        Answer<BotVisionSensorComponent>(frame);
        Answer<ObstacleSensorComponent>(frame);
        Answer<DangerSensorComponent>(frame);
        Answer<WallSensorComponent>(frame);
        Answer<DestructibleSensorComponent>(frame);
    }

    public void OnRemoved(Frame frame, EntityHandle entity, ref NpcVisionSensorComponent sensor) => sensor.FreeMemory(frame);

    public void OnRemoved(Frame frame, EntityHandle entity, ref BotVisionSensorComponent sensor) => sensor.FreeMemory(frame);

    public void OnRemoved(Frame frame, EntityHandle entity, ref DestructibleSensorComponent sensor) => sensor.FreeMemory(frame);

    private static void Ask<T>(Frame frame) where T : unmanaged, IComponent, IExternalAiSensor
    {
        foreach (var sensor in frame.Each<T>())
            sensor.Value.PrePhysicsUpdate(frame, sensor.Entity);
    }

    private static void Answer<T>(Frame frame) where T : unmanaged, IComponent, IExternalAiSensor
    {
        foreach (var sensor in frame.Each<T>())
            sensor.Value.PostPhysicsUpdate(frame, sensor.Entity);
    }
}
