namespace Cairnfall.Sim;

public partial struct Tutorial : ISingletonComponent
{
    /// <summary>Runs from one helping heart to the next.</summary>
    public Timer spawnTimer;

    /// <summary>No rule uses it.</summary>
    public FrameBool done;
}

/// <summary>Makes the first match forgiving: the lessons' skeletons stand still, and a hero low on health finds a heart nearby.</summary>
public sealed class TutorialSystem : TickSystem, ISignalGameOver, ISignalHeroInitialized
{
    /// <summary>The share of the maximum health at or below which a heart is given.</summary>
    public static readonly Fixed MINIMUM_HP = Fixed.FromRaw(26212);

    /// <summary>In seconds.</summary>
    public static readonly Fixed HP_SPAWNING_COOLDOWN = 2;

    public const int BlockedSkeletons = 11;

    /// <summary>In units around the hero, and in percent of the base health.</summary>
    private const int HeartRadius = 3, HeartValue = 1000;

    public override void OnInit(Frame frame)
    {
        BlockSkeletons(frame);
        frame.SetSingleton(new Tutorial { spawnTimer = new Timer { timeToCount = HP_SPAWNING_COOLDOWN } });
    }

    public override void Update(Frame frame)
    {
        ref var timer = ref frame.GetSingleton<Tutorial>().spawnTimer;
        foreach (var (entity, hero, living) in frame.FilterAlive<Hero, LivingObject>())
        {
            if (timer.NotStartedOrCompleted(frame) && living.Value.CurrentHealth <= MINIMUM_HP * living.Value.MaxHealth
                && TryDropHeart(frame, frame.Get<SimTransform>(entity).Position, ref hero.Value.heroRNG))
                timer.StartTimer(frame);
        }
    }

    /// <summary>Turns the hero's face to the camera, for the game's first picture.</summary>
    public void HeroInitialized(Frame frame, EntityHandle heroRef, Hero hero)
        => frame.Get<SimTransform>(heroRef).Rotation = FixedQuat.LookRotation(new FixedVec3(-1, 0, -3).Normalized);

    public void GameOver(Frame frame, FrameBool isWin) => frame.GetSingleton<Tutorial>().spawnTimer.StopTimer();

    /// <summary>Takes the skeletons nearest to the start; of equally distant ones the first.</summary>
    private static void BlockSkeletons(Frame frame)
    {
        var start = frame.JexResolveList(frame.Global.heroSpawnPoints)[0].point;
        var skeletons = new List<(EntityHandle Entity, Fixed Distance)>();
        foreach (var (entity, _, transform) in frame.FilterAlive<SkeletonNpc, SimTransform>())
            skeletons.Add((entity, FixedVec3.Distance(start, transform.Value.Position)));
        foreach (var (entity, _) in skeletons.OrderBy(skeleton => skeleton.Distance).Take(BlockedSkeletons))
        {
            if (!frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
                continue;
            modifiers.Value.ActivateModifier(frame, ModifierType.SteeringDisabled, 0);
            frame.Remove<AI>(entity);
        }
    }

    private static bool TryDropHeart(Frame frame, FixedVec3 hero, ref SimRandom random)
    {
        if (frame.GetNavMesh() is not { } ground
            || !ground.TryGetRandom(hero, HeartRadius, ref random, frame.NavigationRegions, out var at))
        {
            SimLog.Log("Can't find random spawn position, can't spawn");
            return false;
        }
        DropCollectibleHelper.CreateCollectible(frame, CollectibleId.HealthOrb, at, at).value = HeartValue;
        return true;
    }
}
