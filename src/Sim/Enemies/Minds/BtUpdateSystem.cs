namespace Cairnfall.Sim;

/// <summary>Updates both trees of every bot in every tick: first the entity's own, then the additional one.</summary>
public sealed class BtUpdateSystem : TickSystem
{
    public override void Update(Frame frame)
    {
        foreach (var (entity, ai, bot, blackboard) in frame.Each<AI, Bot, Blackboard>().Without<DeadObject>())
        {
            if (ai.Value.ShouldUpdateAI(frame) && frame.Has<SimTransform>(entity))
                Think(frame, entity, ref bot.Value.additionalBT, ref blackboard.Value);
        }
    }

    /// <summary>An exception in a bot's tree is logged and does not stop the match. An additional tree without config is skipped.</summary>
    private static void Think(Frame frame, EntityHandle entity, ref BT additional, ref Blackboard blackboard)
    {
        try
        {
            var mind = new BTContext(frame, entity);
            if (frame.TryGet<BehaviourTreeAgent>(entity, out var agent))
                agent.Value.Update(frame, entity, ref blackboard, mind);
            if (!additional.agent.config.IsNone)
                additional.agent.Update(frame, entity, ref additional.blackboard, mind);
        }
        catch (Exception error)
        {
            var hero = frame.TryGet<Hero>(entity, out var found) ? frame.Find(found.Value.heroConfig)?.heroId : null;
            SimLog.LogError($"Exception during AI update entity:{entity} HeroId:{hero}\n{error}");
        }
    }
}
