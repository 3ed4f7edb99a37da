namespace Cairnfall.Sim;

public partial struct ImpNpc : IComponent;

/// <summary>The imp's rule: it never attacks, and drops a coin at every hit.</summary>
public sealed class ImpNpcSystem : BaseNpcSystem<ImpNpc>, INpcReceivedDamage
{
    public void OnNpcReceivedDamage(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details)
    {
        var place = DropCollectibleHelper.GetDropCollectibleSpawnPosition(frame, target, ref frame.Get<Npc>(target).npcRNG);
        DropCollectibleHelper.CreateCollectible(frame, CollectibleId.Coin, frame.Get<SimTransform>(target).Position, place);
    }
}

/// <summary>The imp's graph: it strolls about and runs from the nearest hero that it sees.</summary>
public sealed class ImpGraph : EnemyGraph
{
    private static readonly AISetting<Fixed> StrollRadius = new("StrollRadius"), KeepDistance = new("KeepDistance");

    public ImpGraph()
    {
        var stroll = State("Stroll");
        var flee = State("Flee");

        AnyState.OnUpdate(FindPrey);
        stroll.OnUpdate(new ExplorePathfinding(StrollRadius)).GoTo(flee, when: PreyLives);
        flee.OnEnter(new RejectCurrentPath()).OnUpdate(new MoveAwayPathfinding(Prey, KeepDistance)).GoTo(stroll, when: !PreyLives);
    }
}
