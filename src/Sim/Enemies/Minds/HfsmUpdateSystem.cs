namespace Cairnfall.Sim;

/// <summary>Updates enemy graphs every fourth tick, with the delta time of one tick: their own clocks run at a quarter speed.</summary>
public sealed class HfsmUpdateSystem : TickSystem
{
    public const int UpdatePeriod = 4;

    /// <summary>How near a hero must come to enable an AI, in units. It then stays enabled.</summary>
    private static readonly Fixed WakingDistance = 15;

    public override void Update(Frame frame)
    {
        foreach (var (entity, transform, ai, npc, agent) in frame.Each<SimTransform, AI, Npc, StateMachineAgent>())
        {
            if (frame.Number % UpdatePeriod == 0 && ai.Value.ShouldUpdateAI(frame))
                Think(frame, entity, npc.Value, ref agent.Value);
            EnableAiIfPlayerIsNear(frame, transform.Value, npc.Value, ref ai.Value);
        }
    }

    /// <summary>A longer forced vision replaces WakingDistance, or waves of a large room would wait off screen in its corners.</summary>
    public static void EnableAiIfPlayerIsNear(Frame frame, in SimTransform transform, in Npc npc, ref AI ai)
    {
        var distance = npc.isForcedVision ? Fixed.Max(WakingDistance, npc.forcedVisionValue) : WakingDistance;
        for (var hero = 0; !ai.isAiEnabled && hero < int.Min(frame.Global.totalHeroCount, HeroPositions.Length); hero++)
            ai.isAiEnabled = FixedVec3.Distance(frame.Global.heroPositionsCache[hero], transform.Position) < distance;
    }

    /// <summary>An exception in one enemy's graph is logged and does not stop the match.</summary>
    private static void Think(Frame frame, EntityHandle entity, in Npc npc, ref StateMachineAgent agent)
    {
        try
        {
            agent.Update(frame, entity, frame.DeltaTime, new AIContext(frame, entity));
        }
        catch (Exception error)
        {
            SimLog.LogError($"Exception during AI update entity:{entity} NpcID:{frame.Find(npc.npcConfig)?.npcId}\n{error}");
        }
    }
}
