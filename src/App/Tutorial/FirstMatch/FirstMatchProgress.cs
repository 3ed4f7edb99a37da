using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Tutorial;

/// <summary>
/// What the hero has done since the running match began. A trigger fires once and an enemy dies once, so checkpoints ask here
/// instead of listening: a player who runs ahead of a lesson must not stall it.
/// </summary>
public sealed class FirstMatchProgress : IDisposable
{
    /// <summary>How far behind the hero a skeleton can still be seen, in units.</summary>
    private const int SightBehind = 6;

    private readonly HashSet<TutorialTriggerId> crossed = [];

    /// <summary>Deaths of enemies only.</summary>
    public int Kills { get; private set; }

    /// <summary>Whether every standing skeleton is behind the hero and out of sight, so that only the big one is still to come.</summary>
    public static bool IsPastAllSkeletons
    {
        get
        {
            if (KelSimulation.Frame is not { } frame || GameplayAPI.LocalPlayerModel?.HeroEntityRef is not { } hero)
                return false;
            var edge = frame.Get<SimTransform>(hero).Position.Z - SightBehind;
            foreach (var (_, npc, transform) in frame.FilterAlive<Npc, SimTransform>())
            {
                if (!npc.Value.isChampion && transform.Value.Position.Z > edge)
                    return false;
            }
            return true;
        }
    }

    public bool HasCrossed(TutorialTriggerId trigger) => crossed.Contains(trigger);

    public void Subscribe()
    {
        SimRunner.Callbacks.Subscribe<GameDestroyed>(this, _ => Reset());
        SimRunner.Events.Subscribe<EventHeroOverlappedTutorialTrigger>(this, entered => crossed.Add(entered.tutorialTriggerId));
        SimRunner.Events.Subscribe<EventLivingObjectDied>(this, died => Kills += died.objectType == LivingObjectType.NPC ? 1 : 0);
    }

    public void Dispose()
    {
        SimRunner.Callbacks.Unsubscribe(this);
        SimRunner.Events.Unsubscribe(this);
    }

    private void Reset()
    {
        crossed.Clear();
        Kills = 0;
    }
}

public sealed class FirstMatchModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<FirstMatchProgress>();

    public override void Initialize() => GetInstance<FirstMatchProgress>().Subscribe();
}
