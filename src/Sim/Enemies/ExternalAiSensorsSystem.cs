/*
 * Subscribes to the pre-physics step, the tick update and the removal of three sensor components;
 * the handlers are all empty, so none of these events changes a frame or a sensor here.
 */
namespace Cairnfall.Sim;

/// Lets enemies and bots look around.
public sealed class ExternalAiSensorsSystem : TickSystem,
    IPrePhysicsUpdate, IComponentRemoved<NpcVisionSensorComponent>, IComponentRemoved<BotVisionSensorComponent>,
    IComponentRemoved<DestructibleSensorComponent>
{
    public void PrePhysicsUpdate(Frame frame) { }

    public override void Update(Frame frame) { }

    public void OnRemoved(Frame frame, EntityHandle entity, ref NpcVisionSensorComponent sensor) { }

    public void OnRemoved(Frame frame, EntityHandle entity, ref BotVisionSensorComponent sensor) { }

    public void OnRemoved(Frame frame, EntityHandle entity, ref DestructibleSensorComponent sensor) { }
}
